import { act, cleanup, renderHook, waitFor } from '@testing-library/react-native/pure';

import { openTestShop } from '../../../local/testShop';
import { Gender } from '../../base/enums';
import { ERoute } from '../../navigation/routes';
import { switches } from '../../platform/switches.web';
import { TestProviders } from '../../state/testProviders';
import { noSales } from '../listing/saleCheckboxes';
import { useSearchState } from './search';
import { type SearchScreenProps, useSearchScreen } from './useSearchScreen';

const shop = openTestShop();
afterEach(cleanup);

const open = async (gender = Gender.Women) => {
  const { result, rerender } = renderHook(
    ({ query }: { query: string }) =>
      useSearchState({
        query,
        gender,
        sales: noSales,
      }),
    { wrapper: TestProviders, initialProps: { query: '' } },
  );
  await waitFor(() => expect(result.current?.suggestions?.length).toBeGreaterThan(0));
  return { search: () => result.current, type: (query: string) => rerender({ query }) };
};

const labels = (options: readonly { label: string }[] | undefined) =>
  options?.map(({ label }) => label);

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

test('a single letter sends no request', async () => {
  const { search, type } = await open();
  expect(search().shouldDisplayZeroState).toBe(true);
  await shop.reset();
  type('d');
  await waitFor(() => expect(search().shouldDisplayZeroState).toBe(false));
  await pause(100);
  for (const operation of ['Autosuggestion', 'getProducts', 'getProductsFallbacks']) {
    expect(await shop.requests(operation)).toEqual([]);
  }
});

test('the last suggestions stay until new ones arrive, and late answers are ignored', async () => {
  const { search, type } = await open();
  type('aldervane');
  await waitFor(() => expect(labels(search().brands)).toEqual(['Aldervane']));

  await shop.answerNext({ operation: 'Autosuggestion', delay: 800 });
  type('bel');
  await waitFor(() => expect(search().query).toBe('bel'));
  expect(labels(search().brands)).toEqual(['Aldervane']);

  type('dresses');
  await waitFor(() => expect(labels(search().categories)).toContain('Dresses'));
  await pause(700);
  expect(await shop.requests('Autosuggestion')).toHaveLength(3);
  expect(labels(search().categories)).toContain('Dresses');
  expect(labels(search().brands)).toEqual([]);
});

test('a search without results leads to another department, or to designers with a similar name', async () => {
  const { search, type } = await open();
  type('candles');
  await waitFor(() => expect(search().hasDepartmentRedirect).toBe(true));
  expect(search().secondaryDepartmentRedirect?.gender).toBe(Gender.EverythingElse);
  expect(search().relatedBrandsListItems).toBeUndefined();

  const shown: unknown[] = [];
  await shop.answerNext({ operation: 'getProductsFallbacks', delay: 300 });
  type('candle');
  await waitFor(() => {
    shown.push(search().hasDepartmentRedirect);
    expect(search().unmatched.query).toBe('candle');
  });
  expect(new Set(shown)).toEqual(new Set([true]));

  type('aldervine');
  await waitFor(() => expect(labels(search().relatedBrandsListItems)).toContain('Aldervane'));
  expect(search().relatedBrandsProducts).toHaveLength(9);

  type('<b>x</b> {{value}}');
  await waitFor(() => expect(search().relatedBrandsListItems).toBeUndefined());
  expect(search()).toMatchObject({ query: '<b>x</b> {{value}}', hasDepartmentRedirect: false });
});

test.each([
  ['aldervane', 'brands'],
  ['aldervine', 'relatedBrandsListItems'],
] as const)(
  '"%s", typed while the server does not answer, gets its %s later',
  async (text, list) => {
    const { search, type } = await open();
    for (const operation of ['Autosuggestion', 'getProducts', 'getProductsFallbacks']) {
      await shop.answerNext({ operation, noAnswer: true, times: 0 });
    }
    type(text);
    await waitFor(() => expect(search()).toMatchObject({ query: text, loading: false }));
    expect(search()[list] ?? []).toEqual([]);

    await shop.reset();
    switches.set({ offline: true });
    switches.set({ offline: false });
    await waitFor(() => expect(labels(search()[list])).toContain('Aldervane'));
  },
);

test('a text is searched after a pause in typing, not at every letter', async () => {
  const route = { key: 'search', name: ERoute.SEARCH, params: { gender: Gender.Women } } as const;
  const navigation = {} as SearchScreenProps['navigation'];
  const { result } = renderHook(
    () => {
      const screen = useSearchScreen({ navigation, route });
      const { query, sales } = screen;
      return { screen, search: useSearchState({ query, sales, gender: Gender.Women }) };
    },
    { wrapper: TestProviders },
  );
  await waitFor(() => expect(result.current?.search.suggestions?.length).toBeGreaterThan(0));
  await shop.reset();
  const text = 'aldervine';
  for (let letters = 1; letters <= text.length; letters += 1) {
    act(() => result.current.screen.handleChangeQuery(text.slice(0, letters)));
  }
  await waitFor(() =>
    expect(labels(result.current.search.relatedBrandsListItems)).toContain('Aldervane'),
  );
  for (const operation of ['Autosuggestion', 'getProducts', 'getProductsFallbacks']) {
    const requests = await shop.requests(operation);
    expect(requests).toMatchObject([{ variables: { with: { query: text } } }]);
  }
});
