import { Language } from './languages';
import { useLanguage } from './useLanguage';

/**
 * The languages in which the catalogue should send names and descriptions. English is always included as the
 * fallback.
 */
export const useGQLIncludeLanguages = (): { languageSelector: Language[] } => {
  const { language } = useLanguage();
  return {
    languageSelector: language === Language.en ? [Language.en] : [Language.en, language],
  };
};
