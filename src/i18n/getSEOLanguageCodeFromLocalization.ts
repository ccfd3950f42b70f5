import { Language } from './languages';

/**
 * "fr-ca" gives French, everything else English: search engine keywords exist only in these two languages.
 */
export const getSEOLanguageCodeFromLocalization = (
  localization?: string | null,
): Language.en | Language.fr =>
  localization?.split('-')[0] === Language.fr ? Language.fr : Language.en;
