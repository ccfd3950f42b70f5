import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { openTestShop } from '../../../../local/testShop';
import { EFilterType, Gender } from '../../../base/enums';
import { devFeatureFlags } from '../../../base/settings/featureFlags';
import { loadStoredKey, persistStoredKey } from '../../../base/storage/storedState';
import { createStorageActions } from '../../../config/storageActions';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { i18n } from '../../../i18n/localeSetup';
import { answerNext, failNext } from '../../../platform/fake.web';
import { record } from '../../../platform/record';
import { switches } from '../../../platform/switches.web';
import { useCustomer } from '../../../state/customer';
import { TestProviders } from '../../../state/testProviders';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { SavedFiltersProvider, useSavedFilters } from '../savedFilters';
import { INITIAL_SAVED_FILTERS, type SavedFilter } from './savedFilterSets';
import { useSavedFiltersOnFilterOverlay } from './useSavedFiltersOnFilterOverlay';
import { useSavedFiltersOnPLP } from './useSavedFiltersOnPLP';

openTestShop();

beforeAll(() => {
  devFeatureFlags.isSavedFiltersEnabledDev = true;
});

beforeEach(() => {
  i18n.changeLanguage('en');
  switches.set({ flags: { isSavedFiltersEnabled: true } });
});

const acme: FilterItem = { id: 12, title: 'Acme', type: EFilterType.BRANDS };
const navy: FilterItem = { id: 'navy', title: 'NAVY', type: EFilterType.COLORS };
const savedSet = (uuid: string, filters = [acme], language = 'en'): SavedFilter => ({
  filters,
  language,
  uuid,
});
const store = (customerId: number, men: SavedFilter[]) =>
  persistStoredKey(`savedFilters/${customerId}`, { ...INITIAL_SAVED_FILTERS, men });

const providers = ({ children }: { children: ReactNode }) => (
  <TestProviders>
    <SavedFiltersProvider>{children}</SavedFiltersProvider>
  </TestProviders>
);

/** Starts the app with a listing that has these filters, and with its filter sheet. */
const start = async (selectedFilters = [acme], searchQuery?: string) => {
  const { result } = renderHook(
    () => ({
      customer: useCustomer(),
      saved: useSavedFilters(),
      listing: useSavedFiltersOnPLP({ selectedFilters, gender: Gender.Men, searchQuery }),
      sheet: useSavedFiltersOnFilterOverlay(Gender.Men),
      toasts: useNotification().notifications,
    }),
    { wrapper: providers },
  );
  await waitFor(() => expect(result.current?.saved.savedFilters).toBeDefined());
  await waitFor(() => expect(result.current.saved.isSavedFiltersEnabled).toBe(true));
  return result;
};

const menOf = async (customerId: number) =>
  (await loadStoredKey(`savedFilters/${customerId}`))?.[Gender.Men];
const logIn = (customerId: string) => ({ customerId, email: 'ada@korvel.example', token: 'ada' });

test('a saved set is recognised in any order of its filters, and new sets are added before it', async () => {
  await store(0, [savedSet('a', [navy, acme])]);
  const app = await start([acme, navy]);
  expect(app.current.listing.matchingSavedFilters?.uuid).toBe('a');

  await act(async () => {
    // If the customer quickly saves two sets, both must be kept.
    app.current.saved.addSavedFilter([navy], Gender.Men, 'Blue');
    app.current.saved.addSavedFilter([acme], Gender.Men, '');
  });
  expect(await menOf(0)).toEqual([
    {
      filters: [acme],
      language: 'en',
      uuid: expect.stringMatching(/^[\da-f]{8}(-[\da-f]{4}){3}-/),
    },
    expect.objectContaining({ filters: [navy], name: 'Blue' }),
    savedSet('a', [navy, acme]),
  ]);
});

test.each([
  ['one filter is saved at once', [acme], undefined, 0, 'Filter saved.', false],
  ['several filters get a name first', [acme, navy], undefined, 19, undefined, true],
  [
    'a search cannot be saved',
    [acme],
    'boots',
    0,
    'Searches cannot be saved at the moment.',
    false,
  ],
  [
    'a 21st set cannot be saved',
    [acme, navy],
    undefined,
    20,
    'You have already saved the maximum number of filters.',
    false,
  ],
])('%s', async (_case, filters, query, savedBefore, message, opensNameSheet) => {
  await store(
    0,
    Array.from({ length: savedBefore }, (_, index) => savedSet(String(index), [navy])),
  );
  const app = await start(filters, query);
  await act(async () => app.current.listing.handleSaveFilters());

  expect(app.current.toasts[NotificationsKey.PLP]?.[0]?.message).toBe(message);
  expect(app.current.listing.isSavedFiltersNameOverlayOpen).toBe(opensNameSheet);
  expect(app.current.listing.savedFiltersNameHint).toBe(opensNameSheet ? 'Acme, Navy' : '');
  expect(await menOf(0)).toHaveLength(message === 'Filter saved.' ? 1 : savedBefore);
});

test('undo restores the set that was deleted last', async () => {
  await store(0, [savedSet('a', [acme]), { ...savedSet('b', [navy, acme]), name: 'Blue' }]);
  const app = await start();
  await act(async () => app.current.sheet.deleteSavedFilter('a'));
  await act(async () => app.current.sheet.deleteSavedFilter('b'));
  expect(await menOf(0)).toEqual([]);

  expect(app.current.toasts[NotificationsKey.PLP_FILTERS]).toHaveLength(1);
  await act(async () => app.current.toasts[NotificationsKey.PLP_FILTERS]?.[0]?.onPress?.());
  expect(await menOf(0)).toEqual([
    expect.objectContaining({ filters: [navy, acme], name: 'Blue' }),
  ]);
  expect(app.current.toasts[NotificationsKey.PLP_FILTERS]).toHaveLength(0);
});

test('sets with colours in another language are hidden, and one message says so', async () => {
  const [french, frenchColour] = [savedSet('a', [acme], 'fr'), savedSet('b', [navy], 'fr')];
  await store(0, [french, frenchColour]);
  const app = await start();
  expect(app.current.sheet.savedFiltersByGender).toEqual([french]);

  await act(async () => app.current.sheet.runSavedTabSelectedSideEffects());
  await act(async () => app.current.sheet.runSavedTabSelectedSideEffects());
  expect(app.current.toasts[NotificationsKey.PLP_FILTERS]).toHaveLength(1);

  act(() => i18n.changeLanguage('fr'));
  expect(app.current.sheet.savedFiltersByGender).toEqual([french, frenchColour]);
});

test('the first set has the designers of the home page, and is created once they are available', async () => {
  const app = await start();
  answerNext('quentaBridge.getHomePage', null);
  await act(() => app.current.sheet.onboardToSavedFilters(Gender.Men));
  expect(app.current.saved.savedFilters).toBeNull();

  const homeWidgets = [{ __typename: 'HomeWidgetBrand', brands: [{ id: 12, name: 'Acme' }] }];
  answerNext(
    'quentaBridge.getHomePage',
    JSON.stringify({ data: { getHomeWidgets: { homeWidgets } } }),
  );
  await act(async () => {
    // The customer taps "Saved" twice, and opens the sheet again while the designers are still loading.
    const { onboardToSavedFilters } = app.current.sheet;
    const otherSheet = app.current.saved.initializeSavedFilters(Gender.Men);
    await Promise.all([onboardToSavedFilters(Gender.Men), onboardToSavedFilters(Gender.Men)]);
    await otherSheet;
  });
  expect(app.current.sheet.savedFiltersByGender).toEqual([
    expect.objectContaining({ filters: [acme] }),
  ]);
});

describe('at a login', () => {
  const enter = async (app: Awaited<ReturnType<typeof start>>) => {
    const { customer, saved } = app.current;
    await act(async () => {
      customer.setLoginData(logIn('7'));
      await saved.handleSavedFiltersMigration(7);
    });
    await waitFor(() => expect(app.current.saved.savedFilters).toBeDefined());
  };
  const guestSet = savedSet('guest');
  const ownSet = savedSet('own');

  test("a guest's sets move into an account that has none", async () => {
    await store(0, [guestSet]);
    const app = await start();
    await enter(app);
    expect(app.current.saved.savedFilters?.men).toEqual([guestSet]);
    expect(await menOf(7)).toEqual([guestSet]);
    expect(await menOf(0)).toEqual([]);
  });

  test('an account with sets keeps them, and the guest keeps the others', async () => {
    await Promise.all([store(0, [guestSet]), store(7, [ownSet])]);
    const app = await start();
    await enter(app);
    expect(app.current.saved.savedFilters?.men).toEqual([ownSet]);
    await act(() => app.current.customer.handleLogout());
    expect(app.current.saved.savedFilters?.men).toEqual([guestSet]);
  });

  test('if the store fails during the move, the guest keeps the sets', async () => {
    await store(0, [guestSet]);
    const app = await start();
    await act(async () => {
      failNext('keyValueStore.getItem');
      await app.current.saved.handleSavedFiltersMigration(7);
    });
    expect(await menOf(0)).toEqual([guestSet]);
    expect(record.of('monitoring.log').at(-1)?.[1]).toBe('Error migrating default saved filters');
  });
});

test('while the feature is off, sets can be neither added nor deleted', async () => {
  await store(0, [savedSet('a')]);
  const app = await start();
  act(() => switches.set({ flags: { isSavedFiltersEnabled: false } }));
  await waitFor(() => expect(app.current.saved.isSavedFiltersEnabled).toBe(false));
  expect(app.current.saved.addSavedFilter([navy], Gender.Men)).toBe(false);
  expect(app.current.saved.deleteSavedFilter('a', Gender.Men)).toBeUndefined();
  expect(await menOf(0)).toHaveLength(1);
});

test("the testers' screen deletes only this customer's sets, even while the feature is off", async () => {
  await Promise.all([store(0, [savedSet('guest')]), store(7, [savedSet('own')])]);
  const app = await start();
  act(() => switches.set({ flags: { isSavedFiltersEnabled: false } }));
  await waitFor(() => expect(app.current.saved.isSavedFiltersEnabled).toBe(false));

  const buttons = createStorageActions({ ...app.current.customer, ...app.current.saved });
  await act(async () => buttons.find(({ title }) => title.includes('saved filters'))?.run());
  expect(app.current.saved.savedFilters).toBeNull();
  expect(await Promise.all([menOf(0), menOf(7)])).toEqual([undefined, [savedSet('own')]]);
});
