import { ERoute } from '../../navigation/routes';
import { findNextPage, formatPageCount, listOnboardingPages } from './onboardingPages';

const android = { platform: 'android', canAskForTracking: false } as const;
const ios = { platform: 'ios', apiLevel: 0 } as const;

/** The pages that a customer goes through, each with its counter. */
const walk = (facts: Parameters<typeof listOnboardingPages>[0]) => {
  const pages = listOnboardingPages(facts);
  const way: string[] = [];
  for (let page: string = ERoute.GENDER_PREFERENCE; page !== ERoute.TABS;) {
    const known = pages.find((name) => name === page);
    if (!known) throw new Error(`${page} is no page of this phone`);
    way.push(`${formatPageCount(pages, known)} ${known}`);
    page = findNextPage(pages, known);
  }
  return way;
};

test.each([
  [
    'Android before version 13',
    { ...android, apiLevel: 32, isAccountOffered: false },
    ['01 / 02 GenderPreference', '02 / 02 EnableLocationServices'],
  ],
  [
    'Android with the account page',
    { ...android, apiLevel: 33, isAccountOffered: true },
    [
      '01 / 04 GenderPreference',
      '02 / 04 EnableNotifications',
      '03 / 04 EnableLocationServices',
      '04 / 04 OnboardingAccount',
    ],
  ],
  [
    'an iPhone that may still be asked about tracking',
    { ...ios, canAskForTracking: true, isAccountOffered: false },
    [
      '01 / 04 GenderPreference',
      '02 / 04 EnableNotifications',
      '03 / 04 EnableLocationServices',
      '04 / 04 EnableAppTracking',
    ],
  ],
])('the onboarding pages on %s', (_phone, facts, way) => {
  expect(walk(facts)).toEqual(way);
});

test('after a page that this phone doesn’t show, the shop opens', () => {
  const pages = listOnboardingPages({ ...android, apiLevel: 32, isAccountOffered: false });
  expect(findNextPage(pages, ERoute.ENABLE_APP_TRACKING)).toBe(ERoute.TABS);
  expect(formatPageCount(pages, ERoute.ENABLE_APP_TRACKING)).toBe('00 / 02');
});
