/*
 * Checks what the app reports when it is opened for the first time after an installation, and how
 * it measures a launch. The attribution tests prepare an answer of the native module, open the app
 * on one platform and read the recorded campaigns. The store keeps the mark of the first opening,
 * so it is emptied before each test. The launch test needs no rendering and moves a mocked clock
 * by hand.
 */
import { act, renderHook } from '@testing-library/react-native';

import { ERoute } from '../navigation/routes';
import { answerNext, failNext, forgetNextAnswers } from '../platform/fake.web';
import { keyValueStore } from '../platform/keyValueStore';
import { record } from '../platform/record';
import { switches } from '../platform/switches.web';
import { useAppAnalyticsEvents } from './installAttribution';
import { useAppStartUpTimeMetric } from './launchMetric';

const campaigns = () => record.of('firebaseAnalytics.logCampaignDetails').flat();

/**
 * The platform is set before the hook mounts, because its effect picks the Android or iOS path.
 * Two rounds of `act` give the chain of store, native module and report time to finish.
 */
async function firstOpen(platform: 'android' | 'ios') {
  switches.set({ platform });
  renderHook(useAppAnalyticsEvents);
  await act(async () => {});
  await act(async () => {});
}

beforeEach(async () => {
  record.clear();
  // Prepared answers that a test didn't use would otherwise reach the next one.
  forgetNextAnswers();
  await keyValueStore.clear();
});

test('Android: the campaign and the affiliate of the referrer are recorded once per installation', async () => {
  const referrer = 'utm_source=mail&utm_medium=letter&gclid=g1&clickref=c1';
  answerNext('installAttribution.playInstallReferrer', referrer);
  await firstOpen('android');
  // The second opening finds the stored mark and stops before it asks for the referrer.
  await firstOpen('android');
  // The referrer names no campaign, hence "N/A", and its `gclid` appears as `aclid`.
  expect(campaigns()).toEqual([{ source: 'mail', medium: 'letter', campaign: 'N/A', aclid: 'g1' }]);
  expect(record.of('firebaseAnalytics.setUserProperty')).toEqual([['last_gclid', 'g1']]);
  expect(await keyValueStore.getItem('commissioningIds')).toContain('"partnerize":"c1"');
});

test('iOS: a search ad is reported as a campaign', async () => {
  answerNext('installAttribution.searchAdsAttribution', { attribution: true, campaignId: 77 });
  await firstOpen('ios');
  // The numeric id 77 becomes text, and the ids missing from the answer become "N/A".
  expect(campaigns()).toEqual([
    { campaign: '77', term: 'N/A', cp1: 'N/A', medium: 'search', source: 'Apple' },
  ]);
});

test('iOS: without a search ad, the app only writes a log', async () => {
  answerNext('installAttribution.searchAdsAttribution', { attribution: false });
  await firstOpen('ios');
  expect(campaigns()).toEqual([]);
  // The fetched data is logged before the check for an ad, so the log appears either way.
  expect(record.of('monitoring.log')).toEqual([
    [
      'info',
      'Apple Store attribution data fetched',
      { device_id: expect.any(String), appStoreData: { attribution: false } },
    ],
  ]);
});

test.each(['android', 'ios'] as const)(
  '%s: an error of the native module is ignored',
  async (platform) => {
    failNext('installAttribution.playInstallReferrer');
    failNext('installAttribution.searchAdsAttribution');
    await firstOpen(platform);
    expect(campaigns()).toEqual([]);
  },
);

test('a launch is reported once, with its first screen', () => {
  // The hook returns a fixed object and uses no React state, so it can be called outside a
  // component.
  const { onAppLaunchStart, onAppLaunchEnd } = useAppStartUpTimeMetric();
  const now = jest.spyOn(Date, 'now').mockReturnValue(1000);
  onAppLaunchStart();
  now.mockReturnValue(3500);
  onAppLaunchEnd(ERoute.GENDER_PREFERENCE);
  // The first report has reset the start to 0, so this call reports nothing. The time comes from
  // the first one: 3500 - 1000 = 2500.
  onAppLaunchEnd(ERoute.HOME);
  now.mockRestore();
  expect(record.of('monitoring.addAction')).toEqual([
    [
      'app_react_native_launch',
      expect.objectContaining({ app_start_up_time: 2500, initial_screen: 'GenderPreference' }),
    ],
  ]);
});
