import { Language } from './languages';

/**
 * Returns French for codes such as "fr-ca", and English for all others: search engine keywords exist only in
 * these two languages.
 */
export const getSEOLanguageCodeFromLocalization = (
  localization?: string | null,
): Language.en | Language.fr =>
  localization?.split('-')[0] === Language.fr ? Language.fr : Language.en;
