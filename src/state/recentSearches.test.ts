import { act, renderHook, waitFor } from '@testing-library/react-native';

import { Gender } from '../base/enums';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { loadStoredKey, persistStoredKey } from '../base/storage/storedState';
import { useRecentSearch, withRecentSearch } from './recentSearches';

const search = (label: string, gender = Gender.Women) => ({ label, gender, params: {} });

const searches = (labels: string) => [...labels].map((label) => search(label));

test.each([
  ['the first search', null, search('a'), 'a'],
  ['a search that makes the list too long', searches('dcba'), search('e'), 'edcb'],
  ['a repeated search', searches('cba'), search('b'), 'bca'],
  ['a search that differs only in upper and lower case', searches('a'), search('A'), 'Aa'],
  ['the same search in another department', searches('a'), search('a', Gender.Men), 'aa'],
])('%s becomes the first of the list', (_, known, added, expected) => {
  const labels = withRecentSearch(known, added).map(({ label }) => label);
  expect(labels.join('')).toBe(expected);
});

test('all open screens share one list, even before it is read and after a logout', async () => {
  await persistStoredKey(ELocalStorageKey.RECENT_SEARCH, [search('stored')]);
  const users = [renderHook(useRecentSearch), renderHook(useRecentSearch)];
  const [listing] = users;
  const labels = () =>
    users.map(({ result }) => result.current.recentSearches?.map(({ label }) => label));

  expect(listing?.result.current.recentSearchesHydrated).toBe(false);
  act(() => listing?.result.current.addRecentSearch(search('early')));
  await waitFor(() =>
    expect(labels()).toEqual([
      ['early', 'stored'],
      ['early', 'stored'],
    ]),
  );

  const { addRecentSearch, resetRecentSearch } = listing?.result.current ?? {};
  act(() => resetRecentSearch?.());
  expect(labels()).toEqual([[], []]);
  expect(await loadStoredKey(ELocalStorageKey.RECENT_SEARCH)).toEqual([]);

  // The screen that was open at the logout must not bring the old list back.
  act(() => addRecentSearch?.(search('later')));
  act(() => addRecentSearch?.({ params: {} }));
  expect(labels()).toEqual([['later'], ['later']]);
  expect(await loadStoredKey(ELocalStorageKey.RECENT_SEARCH)).toEqual([search('later')]);
});
