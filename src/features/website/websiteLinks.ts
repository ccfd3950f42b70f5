import { getWebViewLink } from '../../telemetry/clickLinks';

/** The pages of the website that the app opens. */
export const ELinks = {
  CONTACT_US: 'contact-us',
  HELP_INFORMATION: 'help-information',
  PRIVACY_POLICY: 'privacy-policy',
  PRIVACY_POLICY_KISA: 'privacy-policy-kisa',
  TERMS_CONDITIONS: 'terms-conditions',
  TERMS_CONDITIONS_KISA: 'terms-conditions-kisa',
  ACCOUNT_DETAILS: 'account',
  EMAIL_PREFERENCE: 'account/emails',
  RESET_PASSWORD: 'reset-password',
  CUSTOMER_CARE: 'customer-service',
  RETURN_POLICY: 'return-policy',
  PRICE_PROTECTION: 'price-protection',
  DELETE_ACCOUNT: 'manage-account',
  LOYALTY_INFO: 'customer-service/korvel-plus/program-info',
  LOYALTY_FAQ: 'customer-service/korvel-plus/faq',
} as const;
export type ELinks = (typeof ELinks)[keyof typeof ELinks];

type Paths = { standard: string; french: string };

const CARE = 'customer-service';
const FRENCH_CARE = 'assistance-a-la-clientele';

const paths: Record<ELinks, Paths> = {
  // The website needs the slash at the end of this URL.
  [ELinks.CONTACT_US]: { standard: `${CARE}/contact-us/`, french: `${FRENCH_CARE}/nous-joindre` },
  [ELinks.HELP_INFORMATION]: { standard: CARE, french: FRENCH_CARE },
  [ELinks.PRIVACY_POLICY]: { standard: 'privacy-policy', french: 'politique-de-confidentialite' },
  [ELinks.PRIVACY_POLICY_KISA]: { standard: 'privacy-policy-kisa', french: 'privacy-policy-kisa' },
  [ELinks.TERMS_CONDITIONS]: { standard: 'terms-conditions', french: 'conditions' },
  [ELinks.TERMS_CONDITIONS_KISA]: { standard: 'terms-conditions-kisa', french: 'conditions-kisa' },
  [ELinks.ACCOUNT_DETAILS]: { standard: 'account', french: 'compte' },
  [ELinks.EMAIL_PREFERENCE]: { standard: 'account/emails', french: 'compte/courriels' },
  [ELinks.RESET_PASSWORD]: {
    standard: 'account/reset-password',
    french: 'compte/reinitialiser-mot-de-passe',
  },
  [ELinks.CUSTOMER_CARE]: { standard: CARE, french: FRENCH_CARE },
  [ELinks.RETURN_POLICY]: {
    standard: `${CARE}/return-policy`,
    french: `${FRENCH_CARE}/politique-de-retour`,
  },
  [ELinks.PRICE_PROTECTION]: {
    standard: `${CARE}/price-protection`,
    french: `${FRENCH_CARE}/protection-prix`,
  },
  [ELinks.DELETE_ACCOUNT]: {
    standard: `${CARE}/contact-us`,
    french: `${FRENCH_CARE}/nous-joindre`,
  },
  [ELinks.LOYALTY_INFO]: {
    standard: `${CARE}/korvel-plus/program-info`,
    french: `${FRENCH_CARE}/korvel-plus/program-info`,
  },
  [ELinks.LOYALTY_FAQ]: {
    standard: `${CARE}/korvel-plus/faq`,
    french: `${FRENCH_CARE}/korvel-plus/faq`,
  },
};

const consentVersions: { readonly [Page in ELinks]?: ELinks } = {
  [ELinks.TERMS_CONDITIONS]: ELinks.TERMS_CONDITIONS_KISA,
  [ELinks.PRIVACY_POLICY]: ELinks.PRIVACY_POLICY_KISA,
};

/** The consent version of the privacy policy exists only in Korean and English. */
const languageOf = (page: ELinks, language: string) =>
  page === ELinks.PRIVACY_POLICY_KISA && language !== 'ko' ? 'en' : language;

type WebsiteReader = { language: string; country: string; needsConsentForm: boolean };

/** The URL of a page in the customer's language and country. */
export const localizeLink = (page: ELinks, reader: WebsiteReader, suffix = ''): string => {
  const shown = (reader.needsConsentForm && consentVersions[page]) || page;
  const { standard, french } = paths[shown];
  const path = reader.language === 'fr' ? french : standard;
  return getWebViewLink(languageOf(shown, reader.language), reader.country, path) + suffix;
};
