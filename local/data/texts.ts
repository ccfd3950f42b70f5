import { Language } from '../../src/i18n/languages';
import type { LocalLanguage, LocalSeoKeyword, LocalTexts } from './types';

/** The app's language with this code, or English if there is none. */
export const toLanguage = (code: string | null | undefined): LocalLanguage =>
  Object.values(Language).find((language) => language === code) ?? 'en';

export const inEachLanguage = <Content>(contentOf: (language: LocalLanguage) => Content) =>
  Object.fromEntries(
    Object.values(Language).map((language) => [language, contentOf(language)]),
  ) as Record<LocalLanguage, Content>;

const ROW_ORDER: readonly LocalLanguage[] = ['en', 'fr', 'ja', 'ko', 'zh'];

/** A text in English, French, Japanese, Korean and Chinese, in this order. Missing ones are in English. */
export type TextRow = readonly [en: string, ...others: string[]];

export const toTexts = (row: TextRow): LocalTexts =>
  inEachLanguage((language) => row[ROW_ORDER.indexOf(language)] ?? row[0]);

/** Parses "English|French|Japanese|Korean|Chinese". Missing texts are in English. */
export function parseTexts(row: string): LocalTexts {
  const [en = '', ...others] = row.split('|');
  return toTexts([en, ...others]);
}

/** The form of a name in URLs: "Éclisse & Fils" becomes "eclisse-fils". */
export function toKeyword(name: string): string {
  return name
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
}

export function toSeoKeyword(name: { en: string; fr: string }): LocalSeoKeyword {
  return { en: toKeyword(name.en), fr: toKeyword(name.fr) };
}
