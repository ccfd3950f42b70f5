import { record } from '../platform/record';
import { localizeDate, type LocalizeDateOptions } from './dates';
import { getSEOLanguageCodeFromLocalization } from './getSEOLanguageCodeFromLocalization';

const date = '2026-01-15T14:05:09';

test.each<[Partial<LocalizeDateOptions>, string]>([
  [{ language: 'en' }, 'January 15, 2026 14:05:09'],
  [{ language: 'fr' }, '15 janvier 2026 à 14:05:09'],
  [{ language: 'ja' }, '2026年1月15日 14:05:09'],
  [{ language: 'ko' }, '2026년 1월 15일 14:05:09'],
  [{ language: 'zh' }, '2026年1月15日 14:05:09'],
  [{ language: 'xx' }, 'January 15, 2026 14:05:09'],
  [{ language: 'en', hideSeconds: true, use24Hour: false }, 'January 15, 2026 2:05 PM'],
  [{ language: 'en', hideTime: true, abbreviateMonth: true }, 'Jan 15, 2026'],
  [{ language: 'fr', hideTime: true, abbreviateMonth: true }, '15 janv. 2026'],
  [{ language: 'fr', format: 'MMMM' }, 'janvier'],
  // The week of this date already belongs to the next year.
  [{ language: 'ja', hideTime: true, date: '2026-12-31' }, '2026年12月31日'],
])('%o reads %s', (options, text) => {
  expect(localizeDate({ date, ...options })).toBe(text);
});

test.each(['', 'last Tuesday'])('"%s" is no date: it is shown as it came and reported', (text) => {
  record.clear();
  expect(localizeDate({ date: text, language: 'en' })).toBe(text);
  expect(record.of('monitoring.addError')).toEqual([
    [
      'Unable to localize date',
      'custom',
      expect.any(String),
      { date: text, localizedFormat: 'MMMM d, yyyy HH:mm:ss', language: 'en' },
    ],
  ]);
});

test.each([
  ['fr-ca', 'fr'],
  ['fr', 'fr'],
  ['en-ca', 'en'],
  ['FR-ca', 'en'],
  [undefined, 'en'],
])('the keywords for %s are those of %s', (localization, language) => {
  expect(getSEOLanguageCodeFromLocalization(localization)).toBe(language);
});
