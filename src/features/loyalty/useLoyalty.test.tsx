/*
 * Runs useLoyalty against a local test shop and checks which query is sent, what the hook returns
 * and what gets reported. Each test begins with `start`, which sets the flags, renders the hook
 * and logs in the named customer, if any. The shop, the switches and the language are shared by
 * the tests, so `start` and `beforeEach` set the last two anew.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { createSessionToken } from '../../../local/commerce/sessionToken';
import { openTestShop } from '../../../local/testShop';
import { i18n } from '../../i18n/localeSetup';
import { record } from '../../platform/record';
import { switches } from '../../platform/switches.web';
import { useCustomer } from '../../state/customer';
import { TestProviders } from '../../state/testProviders';
import { useLoyalty } from './useLoyalty';

const shop = openTestShop();

/**
 * The defaults select the second version of the query; a test overrides single flags through
 * `changedFlags`.
 */
const flags = {
  isBrazeEnabled: true,
  isMobileLoyaltyDashboardEnabled: true,
  isMobileLoyaltyV2Enabled: true,
};

beforeEach(() => {
  i18n.changeLanguage('en');
});

const customers = { mina: 1001, noor: 1005 } as const;

/** Renders the hook, and logs the customer in if there is a `name`. */
async function start(name?: keyof typeof customers, changedFlags = {}) {
  // Set before rendering, so that the first request already follows the flags.
  switches.set({ flags: { ...flags, ...changedFlags } });
  // Both hooks are merged into one result, so a test can log in and read the loyalty state through
  // the same object.
  const view = renderHook(() => ({ ...useLoyalty(), ...useCustomer() }), {
    wrapper: TestProviders,
  });
  await waitFor(() => expect(view.result.current?.isCustomerIdHydrated).toBe(true));
  if (name) {
    const customerId = customers[name];
    const email = `${name}@korvel.example`;
    const { token } = createSessionToken(customerId, email, Date.now());
    act(() => view.result.current.setLoginData({ customerId: String(customerId), email, token }));
    // This turns true only when there is a customer, the dashboard is enabled and a profile has
    // arrived, so tests can read the profile straight after `start`.
    await waitFor(() => expect(view.result.current.isLoyaltyEnabledForCustomer).toBe(true));
  }
  // Returns the holder rather than its value: `current` changes with each render and has to be
  // read anew.
  return view.result;
}

/**
 * The app's English fallbacks, expected wherever the server supplies no text.
 */
const ofApp = {
  activeServicesHeader: 'Your Exclusive KORVEL+ Services',
  programName: 'KORVEL+',
  programLevel: 'KORVEL+',
  checkoutSectionTitle: 'KORVEL+',
};

test('for a guest, the app sends no request and shows its own texts', async () => {
  const loyalty = await start();
  expect(loyalty.current).toMatchObject({
    isLoading: false,
    isLoyaltyEnabledForCustomer: false,
    programType: 'korvel-plus',
    translations: { ...ofApp, currentLevel: '', programDescription: '' },
  });
  expect(loyalty.current.loyaltyProfile).toBeUndefined();
  // The default flags select the second version, so this is the request that a guest could have
  // caused.
  await act(async () => expect(await shop.requests('GetLoyaltyProfileV2')).toEqual([]));
});

test('the flag selects the version of the query, even while the app is running', async () => {
  const loyalty = await start('noor', { isMobileLoyaltyV2Enabled: false });
  // The level is already PS, but the first version's answer has no programme type, so the default
  // appears. Of the texts listed here, only the services header comes from the server.
  expect(loyalty.current).toMatchObject({
    programType: 'korvel-plus',
    loyaltyProfile: { levelId: 'PS' },
    translations: { ...ofApp, activeServicesHeader: 'Your services' },
  });
  // The texts are handed out separately, as `translations` beside the profile.
  expect(loyalty.current.loyaltyProfile).not.toHaveProperty('translations');
  await act(async () => expect(await shop.requests('GetLoyaltyProfileV2')).toEqual([]));

  // The hook stays mounted and the customer logged in; only the `skip` values of the two queries
  // swap.
  act(() => switches.set({ flags }));
  await waitFor(() =>
    expect(loyalty.current).toMatchObject({
      programType: 'ps',
      translations: { programName: 'KORVEL+ PS', checkoutSectionTitle: 'KORVEL+ PS' },
    }),
  );
});

test('analytics and the engagement platform receive the level, each in its own format', async () => {
  const loyalty = await start('noor');
  // The expected points are taken from the profile itself, so the test doesn't depend on the
  // shop's numbers.
  const { active, pending } = loyalty.current.loyaltyProfile?.points ?? {};
  const points = { korvel_plus_points: active, korvel_plus_points_pending: pending };
  const event = 'korvel_plus_user_properties';
  // Analytics gets the level PS as 'personal_shopping', while the engagement platform gets the id
  // unchanged.
  await waitFor(() =>
    expect(record.of('firebaseAnalytics.logEvent')).toContainEqual([
      event,
      expect.objectContaining({ korvel_plus_tier_level: 'personal_shopping', ...points }),
    ]),
  );
  expect(record.of('engagementPlatform.logCustomEvent')).toContainEqual([
    event,
    { korvel_plus_tier_level: 'PS', ...points },
  ]);
});

test('the loyalty profile is shown in the app’s language', async () => {
  const loyalty = await start('mina');
  // A function, because a stored title wouldn't follow later renders.
  const perkTitle = () => loyalty.current.loyaltyProfile?.perkWidgets?.[2]?.title;
  expect(perkTitle()).toBe('Reserved pieces');
  // The language is one of the query's variables, so changing it asks for another answer.
  act(() => i18n.changeLanguage('fr'));
  await waitFor(() => expect(perkTitle()).toBe('Pièces réservées'));
  act(() => i18n.changeLanguage('en'));
  await waitFor(() => expect(perkTitle()).toBe('Reserved pieces'));
});

test('if a refetch fails, the old profile stays visible', async () => {
  const loyalty = await start('mina');
  const known = loyalty.current.loyaltyProfile;
  // The delay keeps the request open long enough for the loading state to be observed.
  const failure = { operation: 'GetLoyaltyProfileV2', status: 500, delay: 200, times: 0 };
  await act(() => shop.answerNext(failure));
  act(() => loyalty.current.refetchLoyaltyProfile());
  // Waiting for true first proves that the refetch has begun; otherwise the false from before it
  // would satisfy the next line at once.
  await waitFor(() => expect(loyalty.current.isLoading).toBe(true));
  await waitFor(() => expect(loyalty.current.isLoading).toBe(false));
  expect(loyalty.current).toMatchObject({
    loyaltyProfile: known,
    isLoyaltyEnabledForCustomer: true,
  });
});
