import { type PropsWithChildren, type RefObject, useRef } from 'react';

import { createContext } from '../../base/createContext';
import type { Gender } from '../../base/enums';
import { logFailure } from '../../base/logs/logFailure';
import { ELogsAction, ELogsPhase } from '../../base/logs/logNames';
import { useDevFeatureFlag, useFeatureFlag } from '../../base/settings/featureFlags';
import { persistStoredKey } from '../../base/storage/storedState';
import type { FilterItem } from '../../data/catalogue/listingParams';
import { useLanguage } from '../../i18n/useLanguage';
import { clock } from '../../platform/clock';
import { monitoring } from '../../platform/monitoring';
import { useCustomer } from '../../state/customer';
import { getTopBrandFilters } from './savedFilters/getTopBrandFilters';
import { moveSavedFilters } from './savedFilters/moveSavedFilters';
import {
  addFilterToSavedFilterSet,
  getSavedFiltersCustomerKey,
  INITIAL_SAVED_FILTERS,
  removeFilterFromSavedFilterSet,
  type SavedFilter,
  type SavedFilterSets,
} from './savedFilters/savedFilterSets';
import { useStoredFilterSets } from './savedFilters/useStoredFilterSets';

type SavedFiltersState = {
  /** Undefined until they have been read, null while the customer has none. */
  savedFilters: SavedFilterSets | null | undefined;
  isSavedFiltersEnabled: boolean;
  /** Says whether the set was stored. */
  addSavedFilter: (filters: FilterItem[], department: Gender, name?: string) => boolean;
  /** Gives the removed set. */
  deleteSavedFilter: (uuid: string, department: Gender) => SavedFilter | undefined;
  /** Gives a customer who never had a set a first one; says whether there is one now. */
  initializeSavedFilters: (department: Gender) => Promise<boolean>;
  /** After a login or registration. */
  handleSavedFiltersMigration: (customerId: number) => Promise<void>;
  /** Keeps the next guest on this phone from getting a first set again. */
  resetDefaultFiltersIfLoggedIn: () => void;
  /** The customer has been told, in this run of the app, that some sets are hidden. */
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

  const addSavedFilter: SavedFiltersState['addSavedFilter'] = (filters, department, name) => {
    if (!canUpdate || !setSavedFilters || filters.length === 0) {
      return false;
    }
    setSavedFilters((sets) =>
      addFilterToSavedFilterSet(sets ?? INITIAL_SAVED_FILTERS, department, {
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
    savedFilters === null && addSavedFilter(await getTopBrandFilters(), department);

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
    addSavedFilter,
    deleteSavedFilter,
    initializeSavedFilters,
    handleSavedFiltersMigration,
    resetDefaultFiltersIfLoggedIn,
    hasShownSanitizedToastRef,
  };
};

export const SavedFiltersProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useSavedFiltersState()}>{children}</Provider>
);
