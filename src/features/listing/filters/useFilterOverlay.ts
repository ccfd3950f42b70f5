import { useState } from 'react';

import { EFilterType } from '../../../base/enums';
import { padSingleDigit } from '../../../base/numbers';
import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { filterTypes } from '../../../data/catalogue/filterTypeInfo';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { useTranslation } from '../../../i18n/useTranslation';
import { useCustomer } from '../../../state/customer';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import type { MenuItem } from '../../../ui/Menu';
import { appTestIDs } from '../../../ui/testIDs';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useSavedFiltersOnFilterOverlay } from '../savedFilters/useSavedFiltersOnFilterOverlay';
import { getFilterIDsForAnalytics } from './filterAnalytics';
import { convertFiltersToFiltersByType, type FiltersByType } from './filterLists';
import type { UnresolvedLinkFilters } from './filterSelection';
import { EFilterTabs, filterTabs } from './filterTabs';
import type { FilterModel } from './useGetFilters';

const { DESIGNERS, SAVED } = EFilterTabs;
const hitSlop = { top: 16, bottom: 16, left: 10, right: 10 };

const kindOfTab = (tab: EFilterTabs) => filterTypes.find((kind) => filterTabs[kind].value === tab);

/** Tags belong to one category, and mean nothing once a second category is chosen. */
const isMoreFiltersDisabled = (
  categories: readonly Pick<FilterItem, 'level'>[],
  lowestLevel: number,
): boolean => {
  const tagged = categories.filter(({ level = 0 }) => level >= lowestLevel).length;
  return tagged > 0 && categories.length > 1;
};

export type FilterOverlayProps = FilterModel & {
  onCancel: () => void;
  /** `waiting` has the names from a link that become filters once the catalogue is loaded. */
  onSubmit: (filters: FiltersByType, waiting?: UnresolvedLinkFilters) => void;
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

  const offeredKinds = filterTypes.filter(
    (kind) => kind !== EFilterType.TAGS || isMobilePIMFiltersEnabled,
  );
  const tabItems: MenuItem<EFilterTabs>[] = [
    ...(isSavedFiltersEnabled
      ? [{ value: SAVED, title: t('filters.saved'), testID: appTestIDs.Filters.savedFiltersOption }]
      : []),
    ...offeredKinds.map((kind) => {
      const { value, title, testID, isHiddenWhenEmpty } = filterTabs[kind];
      return {
        value,
        title: t(title),
        testID,
        count: padSingleDigit(selectedFilters[kind].length),
        isHidden: isHiddenWhenEmpty && filters[kind].length === 0,
        isDisabled:
          kind === EFilterType.TAGS &&
          isMoreFiltersDisabled(selectedFilters.categories, filtersIncludeTagsForCategoryLevel),
      };
    }),
  ].map((item) => ({ ...item, hitSlop }));

  const isTabGone = tabItems.some((item) => item.value === chosenTab && item.isHidden);
  if (isTabGone) setChosenTab(DESIGNERS);
  const activeTab = isTabGone ? DESIGNERS : chosenTab;

  const handlePressItem = (tab: EFilterTabs) => {
    setChosenTab(tab);
    dismissAllNotifications(NotificationsKey.PLP_FILTERS);
    const kind = kindOfTab(tab);
    const event = kind && filterTabs[kind].pressEvent;
    if (event) void logAppEvent(event);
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
    activeTab,
    /** Undefined for the tab of the saved filters. */
    activeKind: kindOfTab(activeTab),
    handlePressItem,
    handlePressSavedFilter,
    handleViewResults,
    deleteSavedFilter: saved.deleteSavedFilter,
    initializingSavedFilters: saved.initializingSavedFilters,
    savedFiltersByGender: saved.savedFiltersByGender,
  };
};
