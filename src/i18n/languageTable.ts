import type { Locale } from 'date-fns';

import { Language } from './languages';

export type CatalogueEntry = string | readonly string[] | MessageCatalogue;

export type MessageCatalogue = { readonly [name: string]: CatalogueEntry };

type LanguageEntry = {
  readonly catalogue: () => MessageCatalogue;
  /** For `date-fns`: month names, ordinals, "AM" and "PM". */
  readonly locale: () => Locale;
  readonly datePattern: (month: 'MMM' | 'MMMM') => string;
  /** The text between a date and its time. */
  readonly timeSeparator: string;
  /** Whether `count` needs the plural form. Hermes lacks `Intl.PluralRules`. */
  readonly takesPlural: (count: number) => boolean;
};

const hasOneForm = () => false;

/* eslint-disable @typescript-eslint/no-require-imports -- loads a file at its first use */
/**
 * Everything that differs between languages. A phone evaluates only the files of English and of its own
 * language.
 */
export const languageTable: { readonly [Code in Language]: LanguageEntry } = {
  [Language.en]: {
    catalogue: () => require('./catalogues/en.json'),
    locale: () => require('date-fns/locale/en-US').enUS,
    datePattern: (month) => `${month} d, yyyy`,
    timeSeparator: ' ',
    takesPlural: (count) => count !== 1,
  },
  [Language.fr]: {
    catalogue: () => require('./catalogues/fr.json'),
    locale: () => require('date-fns/locale/fr-CA').frCA,
    datePattern: (month) => `d ${month} yyyy`,
    timeSeparator: ' à ',
    takesPlural: (count) => count >= 2,
  },
  [Language.ja]: {
    catalogue: () => require('./catalogues/ja.json'),
    locale: () => require('date-fns/locale/ja').ja,
    datePattern: () => 'yoMMMdo',
    timeSeparator: ' ',
    takesPlural: hasOneForm,
  },
  [Language.ko]: {
    catalogue: () => require('./catalogues/ko.json'),
    locale: () => require('date-fns/locale/ko').ko,
    datePattern: () => 'yyyy년 MMM do',
    timeSeparator: ' ',
    takesPlural: hasOneForm,
  },
  [Language.zh]: {
    catalogue: () => require('./catalogues/zh.json'),
    locale: () => require('date-fns/locale/zh-CN').zhCN,
    datePattern: () => 'yyyy年M月d日',
    timeSeparator: ' ',
    takesPlural: hasOneForm,
  },
};

/* eslint-enable @typescript-eslint/no-require-imports */

export const findLanguage = (code: string | undefined): LanguageEntry | undefined => {
  const language = Object.values(Language).find((known) => known === code);
  return language && languageTable[language];
};
