import { useState } from 'react';

import type { Gender } from '../../../base/enums';
import { Variant } from '../../../base/toast';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { useTranslation } from '../../../i18n/useTranslation';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { TOAST_DURATION } from '../../../ui/toasts/useToast';
import { getFilterIDsForAnalytics } from '../filters/filterAnalytics';
import { useSavedFilters } from '../savedFilters';
import { generateSavedFiltersName } from './savedFilterNames';
import type { SavedFilter } from './savedFilterSets';

/** Returns the same text for the same filters, even if their order, titles or levels differ. */
const canonicalForm = (filters: readonly FilterItem[]): string =>
  filters
    .map(({ id, type }) => JSON.stringify([type, id]))
    .sort()
    .join();

const findMatchingSet = (
  sets: readonly SavedFilter[],
  filters: readonly FilterItem[],
): SavedFilter | undefined => {
  const wanted = canonicalForm(filters);
  return sets.find((set) => canonicalForm(set.filters) === wanted);
};

const MAX_SETS_PER_DEPARTMENT = 20;

type ListingFilters = {
  selectedFilters: FilterItem[];
  gender: Gender;
  searchQuery?: string;
};

/** Saves the filters of a listing, and finds the saved set that equals them. */
export const useSavedFiltersOnPLP = ({ selectedFilters, gender, searchQuery }: ListingFilters) => {
  const { t } = useTranslation();
  const { addNotification, dismissResultNotifications } = useNotification();
  const { savedFilters, isSavedFiltersEnabled, addSavedFilter } = useSavedFilters();
  const [isSavedFiltersNameOverlayOpen, setIsNameOverlayOpen] = useState(false);
  const [savedFiltersNameHint, setNameHint] = useState('');
  const sets = savedFilters?.[gender] ?? [];

  const refuse = (message: string, reason: string) => {
    addNotification(NotificationsKey.PLP, {
      message,
      ctaTitle: t('toast.dismiss'),
      variant: Variant.ERROR,
      dismissTimeout: TOAST_DURATION,
    });
    void logAppEvent(EventType.PLPError, { error_message: reason });
  };

  const saveFiltersWithName = (name?: string) => {
    if (addSavedFilter(selectedFilters, gender, name)) {
      addNotification(NotificationsKey.PLP, {
        message: t('filters.filterSaved', { count: selectedFilters.length }),
        ctaTitle: t('toast.dismiss'),
        variant: Variant.CONFIRMATION,
      });
    }
    void logAppEvent(EventType.PLPNameFiltersSaveClicked, { custom_name: Boolean(name), gender });
  };

  const handleSaveFilters = () => {
    dismissResultNotifications();
    void logAppEvent(EventType.ProductListSaveFiltersButtonClicked, {
      gender,
      multiple_filters: selectedFilters.length > 1,
      filters_saved: selectedFilters.length,
      ...getFilterIDsForAnalytics(selectedFilters),
    });
    if (searchQuery) {
      refuse(t('filters.errorHardSearch'), 'Hard search query used with saved filters');
    } else if (sets.length >= MAX_SETS_PER_DEPARTMENT) {
      refuse(t('filters.errorMaxFiltersReached'), 'Max filters for L1 reached');
    } else if (selectedFilters.length === 1) {
      saveFiltersWithName();
    } else {
      setNameHint(generateSavedFiltersName(selectedFilters));
      setIsNameOverlayOpen(true);
    }
  };

  const closeSavedFiltersNameOverlay = () => {
    setIsNameOverlayOpen(false);
    void logAppEvent(EventType.PLPNameFiltersCancelClicked);
  };

  return {
    isSavedFiltersEnabled,
    handleSaveFilters,
    saveFiltersWithName,
    isSavedFiltersNameOverlayOpen,
    closeSavedFiltersNameOverlay,
    savedFiltersNameHint,
    existingSavedFilterNames: sets.flatMap(({ name }) => name ?? []),
    /** The saved set that has exactly the filters of the listing. */
    matchingSavedFilters: findMatchingSet(sets, selectedFilters),
  };
};
