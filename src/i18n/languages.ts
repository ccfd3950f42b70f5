export enum Language {
  en = 'en',
  fr = 'fr',
  ja = 'ja',
  ko = 'ko',
  zh = 'zh',
}

export const LanguageFullNames: Record<Language, string> = {
  [Language.en]: 'English',
  [Language.fr]: 'French',
  [Language.ja]: 'Japanese',
  [Language.ko]: 'Korean',
  [Language.zh]: 'Chinese',
};

/** Falls back to English if the app has no catalogue for a language. */
export const toLanguage = (code: string): Language =>
  Object.values(Language).find((language) => language === code.toLowerCase()) ?? Language.en;
