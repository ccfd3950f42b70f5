import { parseTexts, toLanguage } from '../data/texts';

/** A text out of a row "English|French|Japanese|Korean|Chinese", English where the row is shorter. */
export const textIn = (languageCode: string, row: string): string =>
  parseTexts(row)[toLanguage(languageCode)];

/** Both are written as in Canada. */
const LOCALES: Record<string, string> = { en: 'en-CA', fr: 'fr-CA' };

export const dateIn = (languageCode: string, time: number, month: 'short' | 'long' = 'long') =>
  new Intl.DateTimeFormat(LOCALES[toLanguage(languageCode)] ?? toLanguage(languageCode), {
    year: 'numeric',
    month,
    day: 'numeric',
    timeZone: 'UTC',
  }).format(time);
