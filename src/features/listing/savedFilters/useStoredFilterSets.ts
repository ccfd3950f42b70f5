import { useEffect, useMemo, useState } from 'react';

import type { SavedFiltersKey } from '../../../base/storage/storageKeys';
import { persistStoredKey, readStoredKey } from '../../../base/storage/storedState';
import { createStoredValue } from '../../../base/storage/storedValue';
import { parseSavedFilterSets, type SavedFilterSets } from './savedFilterSets';

const createStoredSets = (key: SavedFiltersKey) =>
  createStoredValue<SavedFilterSets>(
    {
      load: async () => {
        const stored = await readStoredKey(key);
        return stored && parseSavedFilterSets(stored);
      },
      persist: (sets) => void persistStoredKey(key, sets),
    },
    null,
  );

/**
 * The saved sets under `key`. Undefined until this key has been read, so that the sets of the previous
 * customer are never shown or changed.
 */
export const useStoredFilterSets = (key: SavedFiltersKey | undefined) => {
  const [readings, setReadings] = useState(0);
  const stored = useMemo(
    () => (key === undefined ? undefined : { sets: createStoredSets(key), reading: readings }),
    [key, readings],
  );
  const [held, setHeld] = useState<{ in: typeof stored; sets: SavedFilterSets | null }>();

  useEffect(() => stored?.sets.open(({ value }) => setHeld({ in: stored, sets: value })), [stored]);

  return {
    savedFilters: stored && held?.in === stored ? held.sets : undefined,
    setSavedFilters: stored?.sets.set,
    /** Call this after something else has written to the store. */
    readAgain: () => setReadings((count) => count + 1),
  };
};
