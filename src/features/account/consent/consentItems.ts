import { ELinks } from '../../website/websiteLinks';

export type ConsentTarget = { url: ELinks; anchor?: string };

/** The page to which each consent links, in the order of the translated texts. */
export const consentTargets: readonly (ConsentTarget | undefined)[] = [
  undefined,
  { url: ELinks.TERMS_CONDITIONS_KISA },
  {
    url: ELinks.PRIVACY_POLICY,
    anchor: 'anchor_consent_collection_use_personal_info_required',
  },
  { url: ELinks.PRIVACY_POLICY, anchor: 'anchor_consent_provision_third_parties_required' },
];

/** The state of one checkbox. The law requires a separate checkbox for each consent. */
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
