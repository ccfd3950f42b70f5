import { useSyncExternalStore } from 'react';

import { createListeners } from '../base/listeners';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { storedSource } from '../base/storage/storedState';
import { createStoredValue, type HydratedValue } from '../base/storage/storedValue';
import type { RecentSearch } from '../base/storage/storedValues';

const MOST_SEARCHES = 4;

type RecentSearches = {
  /** Newest first; null when the customer has never searched. */
  recentSearches: readonly RecentSearch[] | null;
  /** Whether the store has been read. The list is empty until then. */
  recentSearchesHydrated: boolean;
};

/** A listing without a search text and without filters has no label. */
type NewSearch = Pick<RecentSearch, 'params'> & Partial<RecentSearch>;

const { open, set } = createStoredValue<RecentSearch[]>(
  storedSource(ELocalStorageKey.RECENT_SEARCH),
  null,
);

// One list for the whole app: a logout must empty it for every screen that is open.
let current: RecentSearches = { recentSearches: [], recentSearchesHydrated: false };
const listeners = createListeners();
const read = () => current;

const publish = ({ hydrated, value }: HydratedValue<RecentSearch[]>) => {
  if (value !== current.recentSearches || hydrated !== current.recentSearchesHydrated) {
    current = { recentSearches: value, recentSearchesHydrated: hydrated };
    listeners.notify();
  }
};

const subscribe = (listener: () => void) => {
  const unsubscribe = listeners.subscribe(listener);
  open(publish);
  return unsubscribe;
};

/** Puts the search at the front, and removes an older entry for the same search. */
export const withRecentSearch = (
  searches: readonly RecentSearch[] | null,
  search: RecentSearch,
): RecentSearch[] => {
  const others = (searches ?? []).filter(
    ({ label, gender }) => label !== search.label || gender !== search.gender,
  );
  return [search, ...others].slice(0, MOST_SEARCHES);
};

const addRecentSearch = ({ label, gender, params }: NewSearch): void => {
  if (label && gender) {
    set((searches) => withRecentSearch(searches, { label, gender, params }));
  }
};

/** Stores an empty list, not `null`: the customer has searched before. */
export const resetRecentSearch = (): void => set([]);

export const useRecentSearch = () => {
  const searches = useSyncExternalStore(subscribe, read, read);
  return { ...searches, addRecentSearch, resetRecentSearch };
};
