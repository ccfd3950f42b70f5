import { Gender } from '../../../base/enums';
import type { SavedFiltersKey } from '../../../base/storage/storageKeys';
import type { FilterItem } from '../../../data/catalogue/listingParams';

export type SavedFilter = {
  filters: FilterItem[];
  /** Undefined if the customer gave the set no name. */
  name?: string;
  /** The app's language when the set was saved: colours are stored as words of this language. */
  language: string;
  uuid: string;
};

/** In each department, the newest set is the first. */
export type SavedFilterSets = Record<Gender, SavedFilter[]>;

export const INITIAL_SAVED_FILTERS: SavedFilterSets = {
  [Gender.Men]: [],
  [Gender.Women]: [],
  [Gender.EverythingElse]: [],
};

export const getSavedFiltersCustomerKey = (customerId?: number | null): SavedFiltersKey =>
  `savedFilters/${customerId || 0}`;

const isSavedFilter = (entry: unknown): entry is SavedFilter =>
  typeof entry === 'object' &&
  entry !== null &&
  'uuid' in entry &&
  'filters' in entry &&
  Array.isArray(entry.filters);

/** A set that can't be read is left out; the others stay. */
export const parseSavedFilterSets = (stored: Record<string, unknown>): SavedFilterSets => {
  const setsOf = (department: Gender) => {
    const sets = stored[department];
    return Array.isArray(sets) ? sets.filter(isSavedFilter) : [];
  };
  return {
    ...stored,
    [Gender.Men]: setsOf(Gender.Men),
    [Gender.Women]: setsOf(Gender.Women),
    [Gender.EverythingElse]: setsOf(Gender.EverythingElse),
  };
};

const createUuid = (): string =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16);
    return (place === 'x' ? digit : (digit % 4) + 8).toString(16);
  });

export const addFilterToSavedFilterSet = (
  sets: SavedFilterSets,
  department: Gender,
  { filters, name, language }: Omit<SavedFilter, 'uuid'>,
): SavedFilterSets => ({
  ...sets,
  [department]: [
    { filters, ...(name ? { name } : {}), language, uuid: createUuid() },
    ...sets[department],
  ],
});

export const removeFilterFromSavedFilterSet = (
  sets: SavedFilterSets,
  department: Gender,
  uuid: string,
): SavedFilterSets => ({
  ...sets,
  [department]: sets[department].filter((set) => set.uuid !== uuid),
});
