import { clock } from '../../platform/clock';

const today = () => new Date(clock.now());

/** Adds the current century: "27" becomes "2027". */
const convertYYToYYYY = (year: string): string =>
  `${String(today().getFullYear()).slice(0, 2)}${year}`;

const isOneOrTwoLong = (text?: string | null): text is string =>
  Boolean(text) && (text?.length ?? 0) <= 2;

/** Also accepts letters, but `validateFutureTwoDigitsDates` then rejects the date. */
export const validateTwoDigitsMonth = (month?: string | null): boolean => {
  if (!isOneOrTwoLong(month)) {
    return false;
  }
  const number = parseInt(month, 10);
  return !(number < 1 || number > 12);
};

export const validateTwoDigitsYear = (year?: string | null): boolean =>
  isOneOrTwoLong(year) && !(parseInt(year, 10) < today().getFullYear() % 100);

/**
 * A card is valid until the end of its month. An invalid month or year passes here, because it has its own
 * error.
 */
export const validateFutureTwoDigitsDates = (month: string, year: string): boolean => {
  if (!validateTwoDigitsMonth(month) || !validateTwoDigitsYear(year)) {
    return true;
  }
  const startOfToday = today().setHours(0, 0, 0, 0);
  const startOfNextMonth = new Date(Number(convertYYToYYYY(year)), parseInt(month, 10), 1);
  return startOfNextMonth.getTime() > startOfToday;
};
