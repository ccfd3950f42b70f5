import { type PropsWithChildren, type RefObject, useRef } from 'react';

import { createContext } from '../../base/createContext';
import { EFilterType, type Gender } from '../../base/enums';
import { logFailure } from '../../base/logs/logFailure';
import { ELogsAction, ELogsPhase } from '../../base/logs/logNames';
import { logDDInfo } from '../../base/logs/logs';
import { QuentaModule } from '../../base/quenta/quentaModule';
import { useDevFeatureFlag, useFeatureFlag } from '../../base/settings/featureFlags';
import { persistStoredKey } from '../../base/storage/storedState';
import type { FilterItem } from '../../data/catalogue/listingParams';
import { useLanguage } from '../../i18n/useLanguage';
import { clock } from '../../platform/clock';
import { keyValueStore } from '../../platform/keyValueStore';
import { monitoring } from '../../platform/monitoring';
import { useCustomer } from '../../state/customer';
import {
  addFilterToSavedFilterSet,
  getSavedFiltersCustomerKey,
  INITIAL_SAVED_FILTERS,
  removeFilterFromSavedFilterSet,
  type SavedFilter,
  type SavedFilterSets,
} from './savedFilters/savedFilterSets';
import { useStoredFilterSets } from './savedFilters/useStoredFilterSets';

/** The designers that the home page recommends. Empty if it recommends none. */
const getTopBrandFilters = async (): Promise<FilterItem[]> => {
  try {
    const brands = await QuentaModule.getTopBrands();
    if (!brands?.length) {
      logDDInfo('Failed to retrieve topBrands', { phase: ELogsPhase.PLP_FILTERS });
    }
    return (brands ?? []).map(({ id, name }) => ({ id, type: EFilterType.BRANDS, title: name }));
  } catch (error) {
    logFailure('Error retrieving topBrands', error, { phase: ELogsPhase.PLP_FILTERS });
    return [];
  }
};

/**
 * Moves a guest's sets into an account that has none. Returns false if the account has its own. Rejects if
 * the store can't be read.
 */
const moveSavedFilters = async (customerId: number): Promise<boolean> => {
  const accountKey = getSavedFiltersCustomerKey(customerId);
  if ((await keyValueStore.getItem(accountKey)) !== null) {
    return false;
  }
  const guestKey = getSavedFiltersCustomerKey();
  const guestSets = await keyValueStore.getItem(guestKey);
  if (guestSets !== null) {
    await keyValueStore.setItem(accountKey, guestSets);
    await keyValueStore.setItem(guestKey, JSON.stringify(INITIAL_SAVED_FILTERS));
  }
  return true;
};

type SavedFiltersState = {
  /** Undefined until they have been read from the store, null if the customer has none. */
  savedFilters: SavedFilterSets | null | undefined;
  isSavedFiltersEnabled: boolean;
  /** Returns whether the set was saved. */
  addSavedFilter: (filters: FilterItem[], department: Gender, name?: string) => boolean;
  /** Returns the deleted set. */
  deleteSavedFilter: (uuid: string, department: Gender) => SavedFilter | undefined;
  /** Creates a first set for a customer who never had one. Returns false if none was needed or possible. */
  initializeSavedFilters: (department: Gender) => Promise<boolean>;
  /** Called after a login or registration. */
  handleSavedFiltersMigration: (customerId: number) => Promise<void>;
  /** If a customer is logged in, stores empty sets for guests, so that no guest gets a first set. */
  resetDefaultFiltersIfLoggedIn: () => void;
  /** For testers: deletes all sets of the current customer, even if the feature is off. */
  deletedEntireSavedFiltersObject: () => void;
  /** Whether the customer has been told, since the app started, that some sets are hidden. */
  hasShownSanitizedToastRef: RefObject<boolean>;
};

const { Provider, useContext } = createContext<SavedFiltersState>();

export const useSavedFilters = useContext;

const mutation = {
  phase: ELogsPhase.PLP_FILTERS,
  action: ELogsAction.SavedFiltersMutation,
};

const useSavedFiltersState = (): SavedFiltersState => {
  const { customerId, isCustomerIdHydrated } = useCustomer();
  const { language } = useLanguage();
  const isEnabledRemotely = useFeatureFlag().isSavedFiltersEnabled;
  const isSavedFiltersEnabled = useDevFeatureFlag().isSavedFiltersEnabledDev && isEnabledRemotely;
  const hasShownSanitizedToastRef = useRef(false);
  const { savedFilters, setSavedFilters, readAgain } = useStoredFilterSets(
    isCustomerIdHydrated ? getSavedFiltersCustomerKey(customerId) : undefined,
  );
  const canUpdate = isSavedFiltersEnabled && savedFilters !== undefined;

  const addSet = (
    filters: FilterItem[],
    department: Gender,
    { name, isFirst = false }: { name?: string; isFirst?: boolean },
  ): boolean => {
    if (!canUpdate || !setSavedFilters || filters.length === 0) {
      return false;
    }
    // The prepared first set isn't added if the customer has saved another one meanwhile.
    setSavedFilters((sets) =>
      sets && isFirst
        ? sets
        : addFilterToSavedFilterSet(sets ?? INITIAL_SAVED_FILTERS, department, {
            filters,
            name,
            language,
          }),
    );
    return true;
  };

  const deleteSavedFilter: SavedFiltersState['deleteSavedFilter'] = (uuid, department) => {
    if (!canUpdate || !setSavedFilters || !savedFilters) {
      return undefined;
    }
    const removed = savedFilters[department].find((set) => set.uuid === uuid);
    if (removed) {
      setSavedFilters((sets) => sets && removeFilterFromSavedFilterSet(sets, department, uuid));
    } else {
      logFailure('Error deleting saved filter', 'Could not find filter to delete', mutation);
    }
    return removed;
  };

  const initializeSavedFilters: SavedFiltersState['initializeSavedFilters'] = async (department) =>
    savedFilters === null && addSet(await getTopBrandFilters(), department, { isFirst: true });

  const handleSavedFiltersMigration = async (newCustomerId: number) => {
    if (!newCustomerId) {
      return;
    }
    const start = clock.now();
    try {
      if (await moveSavedFilters(newCustomerId)) {
        monitoring.addAction('InitializeSavedFilters', { durationMs: clock.now() - start });
      }
    } catch (error) {
      logFailure('Error migrating default saved filters', error, mutation);
    }
    readAgain();
  };

  const resetDefaultFiltersIfLoggedIn = () => {
    if (customerId) {
      void persistStoredKey(getSavedFiltersCustomerKey(), INITIAL_SAVED_FILTERS);
    }
  };

  return {
    savedFilters,
    isSavedFiltersEnabled,
    addSavedFilter: (filters, department, name) => addSet(filters, department, { name }),
    deleteSavedFilter,
    initializeSavedFilters,
    handleSavedFiltersMigration,
    resetDefaultFiltersIfLoggedIn,
    deletedEntireSavedFiltersObject: () => setSavedFilters?.(null),
    hasShownSanitizedToastRef,
  };
};

export const SavedFiltersProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useSavedFiltersState()}>{children}</Provider>
);
