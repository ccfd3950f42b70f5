import { ELinks } from '../../website/websiteLinks';

export type ConsentTarget = { url: ELinks; anchor?: string };

/** Where the link in each of the catalogue's consents leads; the first has nothing to read up on. */
export const consentTargets: readonly (ConsentTarget | undefined)[] = [
  undefined,
  { url: ELinks.TERMS_CONDITIONS_KISA },
  {
    url: ELinks.PRIVACY_POLICY,
    anchor: 'anchor_consent_collection_use_personal_info_required',
  },
  { url: ELinks.PRIVACY_POLICY, anchor: 'anchor_consent_provision_third_parties_required' },
];

/** The law asks for each of them by itself. */
type Consent = { checked: boolean; error: boolean };

export const noConsents: readonly Consent[] = consentTargets.map(() => ({
  checked: false,
  error: false,
}));

export const tickConsent = (
  consents: readonly Consent[],
  index: number,
  checked: boolean,
): readonly Consent[] =>
  consents.map((consent, place) =>
    place === index ? { checked, error: consent.error && !checked } : consent,
  );

export const markMissing = (consents: readonly Consent[]): readonly Consent[] =>
  consents.map(({ checked }) => ({ checked, error: !checked }));
