import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

import { clock } from '../../platform/clock';

/** Null means that the sale dates haven't been loaded yet. */
export type SalesPeriodInfo = {
  isCurrenlyInSalesPeriod: boolean | null;
  /** Also true for customers who aren't invited to a private sale. */
  isCurrenlyInPrivateSalesPeriod: boolean | null;
  isUserEligibleForPrivateSales: boolean | null;
  salesOrPrivateSalesEnabled: boolean | null;
};

type Tags = readonly string[] | null | undefined;
/** Dates are entered by hand, so a value can have any form. */
type DateText = unknown;

type SalesInfo = {
  salesEnabled?: boolean | null;
  startAt?: DateText;
  endAt?: DateText;
  privateSaleStartAt?: DateText;
  privateSaleEndAt?: DateText;
};

export const unknownSalesPeriod: SalesPeriodInfo = {
  isCurrenlyInSalesPeriod: null,
  isCurrenlyInPrivateSalesPeriod: null,
  isUserEligibleForPrivateSales: null,
  salesOrPrivateSalesEnabled: null,
};

/** False if a date can't be parsed, because comparisons with NaN are false. */
const isOpen = (start: Date, end: Date): boolean => {
  const now = clock.now();
  return now > start.getTime() && now < end.getTime();
};

const salesPeriod = (
  isPublicSale: boolean | null,
  isPrivateSale: boolean,
  tags: Tags,
): SalesPeriodInfo => {
  const isEligible = isPrivateSale && Boolean(tags?.length);
  return {
    isCurrenlyInSalesPeriod: isPublicSale,
    isCurrenlyInPrivateSalesPeriod: isPrivateSale,
    isUserEligibleForPrivateSales: isEligible,
    salesOrPrivateSalesEnabled: isPublicSale || isEligible,
  };
};

const MONTHS = 'jan feb mar apr may jun jul aug sep oct nov dec'.split(' ');

/** Matches "January 5, 2026", "1/5/2026 9:00 PM", "Jan 05, 2026 09:00:00 GMT-0500". */
const TYPED_DATE =
  /^([a-z]{3,9}|\d{1,2})\.?[ /](\d{1,2}),?[ /](\d{4})(?:,? (\d{1,2})(:\d\d)(:\d\d)?(?: ?([ap])m)?)?(?: (?:(gmt|utc)([+-]\d{4})?|est))?$/i;

/**
 * Converts a date that was entered by hand to ISO 8601, because a phone's JavaScript engine parses few other
 * forms.
 */
function typedDateToISO(text: string): string {
  const monthFirst = text
    .trim()
    .replace(/^[a-z]+, /i, '')
    .replace(/^(\d{1,2}) ([a-z]+)/i, '$2 $1')
    .replace(/^(\d{4})\/(\d{1,2})\/(\d{1,2})/, '$2/$3/$1');
  const found = TYPED_DATE.exec(monthFirst);
  if (!found) return text;
  const [, name = '', day = '', year, hour = '0', minute = ':00', second = ':00', half] = found;
  const month = Number(name) || MONTHS.indexOf(name.slice(0, 3).toLowerCase()) + 1;
  const hours = half ? (Number(hour) % 12) + (/p/i.test(half) ? 12 : 0) : hour;
  const [months, days, time] = [month, day, hours].map((part) => String(part).padStart(2, '0'));
  // Ignores "EST": such a time is read in the device's time zone.
  const zone = found[8] ? (found[9] ?? 'Z') : '';
  return `${year}-${months}-${days}T${time}${minute}${second}${zone}`;
}

/** For dates from the commerce API. */
export const parseDate = (text: DateText): Date =>
  new Date(typeof text === 'string' ? typedDateToISO(text) : NaN);

/** The sale periods according to the commerce API. */
export const getSalesInfoPeriod = ({
  customerPrivateSaleTags,
  data,
}: {
  customerPrivateSaleTags?: Tags;
  data?: { getSalesInfo?: SalesInfo | null } | null;
}): SalesPeriodInfo => {
  const info = data?.getSalesInfo;
  if (!info) {
    return unknownSalesPeriod;
  }
  return salesPeriod(
    info.salesEnabled
      ? isOpen(parseDate(info.startAt), parseDate(info.endAt))
      : (info.salesEnabled ?? null),
    isOpen(parseDate(info.privateSaleStartAt), parseDate(info.privateSaleEndAt)),
    customerPrivateSaleTags,
  );
};

/** For dates in feature flags, which are entered by hand in several forms. */
export const parseDynamicDateFormat = (text: DateText): Date => {
  if (typeof text !== 'string') {
    return parseDate(null);
  }
  const date = parseISO(typedDateToISO(text));
  return isValid(date) ? date : parseDate(text);
};

/** The sale periods according to the feature flags. */
export const computeSalesPeriodInfo = (dates: {
  customerPrivateSaleTags?: Tags;
  publicSaleStartDate?: DateText;
  publicSaleEndDate?: DateText;
  privateSaleStartDate?: DateText;
  privateSaleEndDate?: DateText;
}): SalesPeriodInfo =>
  salesPeriod(
    isOpen(
      parseDynamicDateFormat(dates.publicSaleStartDate),
      parseDynamicDateFormat(dates.publicSaleEndDate),
    ),
    isOpen(
      parseDynamicDateFormat(dates.privateSaleStartDate),
      parseDynamicDateFormat(dates.privateSaleEndDate),
    ),
    dates.customerPrivateSaleTags,
  );
