import { computeSalesPeriodInfo, getSalesInfoPeriod, parseDynamicDateFormat } from './salesPeriods';

const before = '2026-06-01T00:00:00Z';
const now = '2026-06-02T00:00:00Z';
const after = '2026-06-03T00:00:00Z';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(now) });
});

const period = (values: (boolean | null)[]) => ({
  isCurrenlyInSalesPeriod: values[0],
  isCurrenlyInPrivateSalesPeriod: values[1],
  isUserEligibleForPrivateSales: values[2],
  salesOrPrivateSalesEnabled: values[3],
});

const open = { startAt: before, endAt: after, privateSaleStartAt: before, privateSaleEndAt: after };

test.each([
  ['no answer yet', null, ['vip'], [null, null, null, null]],
  ['both sales', { ...open, salesEnabled: true }, ['vip'], [true, true, true, true]],
  [
    'the public sale switched off',
    { ...open, salesEnabled: false },
    ['vip'],
    [false, true, true, true],
  ],
  ['a customer without tags', { ...open, salesEnabled: false }, [], [false, true, false, false]],
  [
    'a start at this moment',
    { ...open, salesEnabled: true, startAt: now },
    [],
    [false, true, false, false],
  ],
  [
    'an end at this moment',
    { ...open, salesEnabled: true, endAt: now },
    [],
    [false, true, false, false],
  ],
  [
    'a missing start',
    { ...open, salesEnabled: true, startAt: null },
    [],
    [false, true, false, false],
  ],
])('from the server, with %s', (_, getSalesInfo, customerPrivateSaleTags, expected) => {
  expect(getSalesInfoPeriod({ customerPrivateSaleTags, data: { getSalesInfo } })).toEqual(
    period(expected),
  );
});

test('from the flags, windows without dates are closed', () => {
  const publicSale = { publicSaleStartDate: before, publicSaleEndDate: after };
  expect(computeSalesPeriodInfo({ customerPrivateSaleTags: ['vip'] })).toEqual(
    period([false, false, false, false]),
  );
  expect(computeSalesPeriodInfo(publicSale)).toEqual(period([true, false, false, true]));
});

test.each([
  ['Jan 05, 2026 09:00:00 GMT-0530', new Date('2026-01-05T14:30:00Z')],
  ['Dec 31, 2026 23:59:59 EST', new Date(2026, 11, 31, 23, 59, 59)],
  ['2026-01-05', new Date(2026, 0, 5)],
  ['2026-01-05T09:00:00Z', new Date('2026-01-05T09:00:00Z')],
  ['January 5, 2026', new Date(2026, 0, 5)],
  ['Monday, January 5, 2026', new Date(2026, 0, 5)],
  ['5 Jan 2026 09:00', new Date(2026, 0, 5, 9)],
  ['1/5/2026, 12:30 pm', new Date(2026, 0, 5, 12, 30)],
  ['2026/01/05 9:00 AM GMT', new Date('2026-01-05T09:00:00Z')],
  ['soon', new Date(NaN)],
  [20260105, new Date(NaN)],
  [undefined, new Date(NaN)],
])('the flag date "%s" is read', (text, date) => {
  // Like a phone's JavaScript engine, this `Date` can't parse most texts that Node.js can.
  const NodeDate = Date;
  class PhoneDate extends NodeDate {
    constructor(value: string | number) {
      super(typeof value === 'string' && !/^\d{4}-/.test(value) ? NaN : value);
    }
  }
  globalThis.Date = PhoneDate as DateConstructor;
  const read = parseDynamicDateFormat(text).getTime();
  globalThis.Date = NodeDate;
  expect(read).toBe(date.getTime());
});
