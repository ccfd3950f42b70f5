import { useState } from 'react';

import { padSingleDigit } from '../../../base/numbers';
import { useFeatureFlag } from '../../../base/settings/featureFlags';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { useTranslation } from '../../../i18n/useTranslation';
import { useCustomer } from '../../../state/customer';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useSavedFiltersOnFilterOverlay } from '../savedFilters/useSavedFiltersOnFilterOverlay';
import { getFilterIDsForAnalytics } from './filterAnalytics';
import { convertFiltersToFiltersByType, type FiltersByType } from './filterLists';
import type { WaitingLinks } from './filterSelection';
import { EFilterTabs, isMoreFiltersDisabled } from './filterTabs';
import type { FilterModel } from './useGetFilters';

const { DESIGNERS, CATEGORIES, COLORS, SIZES, MORE_FILTERS, SAVED } = EFilterTabs;
const hitSlop = styleVariables.$unit * 2;

export type FilterOverlayProps = FilterModel & {
  onCancel: () => void;
  /** Link words that still wait for their names go along with what was chosen beside them. */
  onSubmit: (filters: FiltersByType, waiting?: WaitingLinks) => void;
};

export const useFilterOverlay = ({
  filters,
  allSelectedFilters,
  selectedFilters,
  waiting,
  gender,
  onSubmit,
}: FilterOverlayProps) => {
  const { t } = useTranslation();
  const { preferredGender } = useCustomer();
  const { dismissAllNotifications } = useNotification();
  const { isMobilePIMFiltersEnabled, filtersIncludeTagsForCategoryLevel } = useFeatureFlag();
  const { savedFilters, isSavedFiltersEnabled, ...saved } = useSavedFiltersOnFilterOverlay(gender);
  const [chosenTab, setChosenTab] = useState(DESIGNERS);

  const countOf = (items: readonly FilterItem[]) => padSingleDigit(items.length);
  const tabItems = [
    ...(isSavedFiltersEnabled
      ? [{ value: SAVED, title: t('filters.saved'), testID: appTestIDs.Filters.savedFiltersOption }]
      : []),
    {
      value: DESIGNERS,
      title: t('filters.designer'),
      testID: appTestIDs.Filters.designersOption,
      count: countOf(selectedFilters.brands),
    },
    {
      value: CATEGORIES,
      title: t('filters.category'),
      testID: appTestIDs.Filters.categoriesOption,
      count: countOf(selectedFilters.categories),
    },
    {
      value: COLORS,
      title: t('filters.colors'),
      testID: appTestIDs.Filters.colorsOption,
      count: countOf(selectedFilters.colors),
    },
    {
      value: SIZES,
      title: t('filters.sizes'),
      testID: appTestIDs.Filters.sizesOption,
      count: countOf(selectedFilters.sizes),
      isHidden: filters.sizes.length === 0,
    },
    ...(isMobilePIMFiltersEnabled
      ? [
          {
            value: MORE_FILTERS,
            title: t('filters.moreFilters'),
            testID: appTestIDs.Filters.moreFiltersOption,
            count: countOf(selectedFilters.tags),
            isHidden: filters.tags.length === 0,
            isDisabled: isMoreFiltersDisabled(
              selectedFilters.categories,
              filtersIncludeTagsForCategoryLevel,
            ),
          },
        ]
      : []),
  ].map((item) => ({ ...item, hitSlop }));

  const isTabGone = tabItems.some((item) => item.value === chosenTab && item.isHidden);
  if (isTabGone) setChosenTab(DESIGNERS);

  const handlePressItem = (tab: EFilterTabs) => {
    setChosenTab(tab);
    dismissAllNotifications(NotificationsKey.PLP_FILTERS);
    if (tab === CATEGORIES) void logAppEvent(EventType.ProductListPageFiltersCategoriesClicked);
    if (tab === MORE_FILTERS) void logAppEvent(EventType.ProductListPageFiltersMoreFiltersClicked);
    if (tab === SAVED) {
      if (savedFilters) saved.runSavedTabSelectedSideEffects();
      else if (gender && gender === preferredGender) void saved.onboardToSavedFilters(gender);
    }
  };

  const handleViewResults = () => {
    onSubmit(selectedFilters, waiting);
    void logAppEvent(EventType.PLPFiltersViewResultsClicked, {
      gender,
      ...getFilterIDsForAnalytics(allSelectedFilters),
      filters_applied: allSelectedFilters.length,
    });
  };

  const handlePressSavedFilter = (set: readonly FilterItem[]) => {
    onSubmit(convertFiltersToFiltersByType(set));
    void logAppEvent(EventType.PLPSavedFilterClicked, {
      gender,
      ...getFilterIDsForAnalytics(set),
      filter_count: set.length,
    });
  };

  return {
    tabItems,
    activeTab: isTabGone ? DESIGNERS : chosenTab,
    handlePressItem,
    handlePressSavedFilter,
    handleViewResults,
    deleteSavedFilter: saved.deleteSavedFilter,
    initializingSavedFilters: saved.initializingSavedFilters,
    savedFiltersByGender: saved.savedFiltersByGender,
  };
};
