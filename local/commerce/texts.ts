import { parseTexts, toLanguage } from '../data/texts';

/** Picks one language from "English|French|Japanese|Korean|Chinese". A missing text is in English. */
export const textIn = (languageCode: string, row: string): string =>
  parseTexts(row)[toLanguage(languageCode)];

/** Dates in English and French are written as in Canada. */
const LOCALES: Record<string, string> = { en: 'en-CA', fr: 'fr-CA' };

export const dateIn = (languageCode: string, time: number, month: 'short' | 'long' = 'long') =>
  new Intl.DateTimeFormat(LOCALES[toLanguage(languageCode)] ?? toLanguage(languageCode), {
    year: 'numeric',
    month,
    day: 'numeric',
    timeZone: 'UTC',
  }).format(time);
