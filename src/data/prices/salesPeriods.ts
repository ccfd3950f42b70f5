import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

import { clock } from '../../platform/clock';

/** Null until the source has answered: not knowing is not the same as no sale. */
export type SalesPeriodInfo = {
  isCurrenlyInSalesPeriod: boolean | null;
  /** Whatever the customer's tags. */
  isCurrenlyInPrivateSalesPeriod: boolean | null;
  isUserEligibleForPrivateSales: boolean | null;
  salesOrPrivateSalesEnabled: boolean | null;
};

type Tags = readonly string[] | null | undefined;
/** People type the dates, so one can be anything. */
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

/** A date that can't be read compares false, which closes its window. */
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

/** The dates of the commerce API. */
export const parseDate = (text: DateText): Date => new Date(typeof text === 'string' ? text : NaN);

/** The periods as the commerce API sends them. */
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

const MONTHS = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');

/** "Jan 05, 2026 09:00:00 GMT-0500", or the same time ending in "EST". */
const FLAG_DATE = /^([A-Z][a-z]{2}) (\d{2}), (\d{4}) (\d{2}:\d{2}:\d{2}) (?:GMT([+-]\d{4})|EST)$/;

const flagDateToISO = (text: string): string => {
  const [, month = '', day, year, time, offset = ''] = FLAG_DATE.exec(text) ?? [];
  const monthNumber = String(MONTHS.indexOf(month) + 1).padStart(2, '0');
  return time ? `${year}-${monthNumber}-${day}T${time}${offset}` : text;
};

/** The dates in feature flags are typed by hand, in several shapes. "EST" stands for the device's own time. */
export const parseDynamicDateFormat = (text: DateText): Date => {
  if (typeof text !== 'string') {
    return parseDate(null);
  }
  const date = parseISO(flagDateToISO(text));
  return isValid(date) ? date : parseDate(text);
};

/** The periods as the feature flags give them. */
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
