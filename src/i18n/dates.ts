// Each function has an import of its own: the main entry of `date-fns` would add all 250 to the bundle.
import type { Locale } from 'date-fns';
import { format as formatDate } from 'date-fns/format';
import { parseISO } from 'date-fns/parseISO';

import { monitoring } from '../platform/monitoring';
import { Language } from './languages';
import { findLanguage, languageTable } from './languageTable';

type DateFormatOptions = {
  time?: boolean;
  seconds?: boolean;
  abbreviateMonth?: boolean;
  use24Hour?: boolean;
};

export type LocalizeDateOptions = {
  /** ISO 8601, with or without a time. */
  date: string;
  language?: string;
  /** Replaces the language's own date format. */
  format?: string;
  hideTime?: boolean;
  hideSeconds?: boolean;
  abbreviateMonth?: boolean;
  use24Hour?: boolean;
};

const getLocale = (language?: string): Locale | undefined => findLanguage(language)?.locale();

const getLanguageDateFormat = (
  language?: string,
  {
    time = true,
    seconds = true,
    abbreviateMonth = false,
    use24Hour = true,
  }: DateFormatOptions = {},
): string => {
  const { datePattern, timeSeparator } = findLanguage(language) ?? languageTable[Language.en];
  const date = datePattern(abbreviateMonth ? 'MMM' : 'MMMM');
  if (!time) {
    return date;
  }
  const clock = `${use24Hour ? 'HH' : 'h'}:mm${seconds ? ':ss' : ''}${use24Hour ? '' : ' aa'}`;
  return `${date}${timeSeparator}${clock}`;
};

/** Returns the text unchanged if it is no valid date. */
export const localizeDate = ({
  date,
  language,
  format,
  hideTime = false,
  hideSeconds = false,
  abbreviateMonth,
  use24Hour,
}: LocalizeDateOptions): string => {
  const localizedFormat =
    format ??
    getLanguageDateFormat(language, {
      time: !hideTime,
      seconds: !hideSeconds,
      abbreviateMonth,
      use24Hour,
    });
  try {
    return formatDate(parseISO(date), localizedFormat, { locale: getLocale(language) });
  } catch (error) {
    const trace = error instanceof Error ? (error.stack ?? error.message) : String(error);
    monitoring.addError('Unable to localize date', 'custom', trace, {
      date,
      localizedFormat,
      language,
    });
    return date;
  }
};
