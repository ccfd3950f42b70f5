import { localizeDate, type LocalizeDateOptions } from './dates';
import { type Language, toLanguage } from './languages';
import { useTranslation } from './useTranslation';

type InterfaceLanguage = {
  language: Language;
  languageCode: Language;
  localizeDate: (options: LocalizeDateOptions) => string;
};

export const useLanguage = (): InterfaceLanguage => {
  const language = toLanguage(useTranslation().language);
  return {
    language,
    languageCode: language,
    localizeDate: (options) => localizeDate({ ...options, language }),
  };
};
