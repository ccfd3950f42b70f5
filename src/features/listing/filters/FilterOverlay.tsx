import { useDeferredValue } from 'react';
import { View } from 'react-native';

import type { EFilterType } from '../../../base/enums';
import { Position } from '../../../base/toast';
import { filterTypes } from '../../../data/catalogue/filterTypeInfo';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { useTranslation } from '../../../i18n/useTranslation';
import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { LoadFailure } from '../../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../../ui/feedback/LoadingIndicator';
import { Header } from '../../../ui/headers/Header';
import { VisuallyHiddenTitle } from '../../../ui/headers/VisuallyHiddenTitle';
import { Container } from '../../../ui/layout/Container';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { Menu } from '../../../ui/Menu';
import { appTestIDs } from '../../../ui/testIDs';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { Notifications } from '../../../ui/toasts/NotificationsHost';
import { SavedFiltersList } from '../savedFilters/SavedFiltersList';
import { FilterHeader } from './FilterHeader';
import { FilterListContainer } from './FilterListContainer';
import type { FiltersByType } from './filterLists';
import { filterTabs } from './filterTabs';
import { type FilterOverlayProps, useFilterOverlay } from './useFilterOverlay';

const toastPosition = { [Position.TOP]: { top: 0 } };

const isFull = (selection: FiltersByType): boolean =>
  filterTypes.some((kind) => selection[kind].length >= filterTabs[kind].list.maxSelection);

/** The sheet with all filters of a listing. The listing changes only when the customer submits the sheet. */
export function FilterOverlay(props: FilterOverlayProps) {
  const { allSelectedFilters, onCancel } = props;
  // Deferred, because rendering a thousand rows would delay a press. The submit button uses the newest
  // choice.
  const filters = useDeferredValue(props.filters);
  const earlierSelection = useDeferredValue(props.selectedFilters);
  // At the maximum, the rows get the newest selection at once, so that the customer can't choose too many.
  const selectedFilters = isFull(props.selectedFilters) ? props.selectedFilters : earlierSelection;
  const { addSelectedFilter, removeSelectedFilter, clearFilters } = props;
  const { t } = useTranslation();
  const overlay = useFilterOverlay(props);

  const handlePress = (filter: FilterItem, isActive: boolean) =>
    isActive ? addSelectedFilter(filter) : removeSelectedFilter(filter);

  const renderList = (kind: EFilterType) => {
    const { list, sort } = filterTabs[kind];
    if (filters[kind].length === 0) {
      if (props.failure) return <LoadFailure error={props.failure} onRetry={props.retry} />;
      if (props.isIncomplete) return <LoadingIndicator label={t('activityIndicator.loading')} />;
    }
    return (
      <FilterListContainer
        key={kind}
        {...list}
        data={sort ? sort(filters[kind]) : filters[kind]}
        selectedFilters={selectedFilters[kind]}
        onPress={handlePress}
      />
    );
  };

  return (
    <View style={styles.overlay}>
      <VisuallyHiddenTitle>{t('productListing.filterButtonTitle')}</VisuallyHiddenTitle>
      <Header
        transparent
        borderless
        leftButton={{
          label: t('header.cancel'),
          onPress: onCancel,
          testID: appTestIDs.Filters.cancelButton,
        }}
      />
      <Container>
        <FilterHeader
          placeholder={t('filters.addFilters')}
          testID={appTestIDs.Filters.addFiltersHeading}
          clear={t('filters.clear')}
          clearFiltersTestID={appTestIDs.Filters.clearButton}
          selectedFilters={allSelectedFilters}
          removeFilter={removeSelectedFilter}
          clearFilters={clearFilters}
        />
      </Container>
      <GridRow style={styles.submit}>
        <GridColumn size={8}>
          <Button
            size="sm"
            title={t('filters.viewResults')}
            onPress={overlay.handleViewResults}
            testID={appTestIDs.Filters.viewResultsButton}
          />
        </GridColumn>
      </GridRow>
      <View style={styles.body}>
        <Notifications
          notificationsKey={NotificationsKey.PLP_FILTERS}
          positionStyles={toastPosition}
        />
        <Container style={styles.columns}>
          <GridRow style={styles.columns}>
            <GridColumn size={3} style={styles.menu}>
              <Menu
                vertical
                border={false}
                items={overlay.tabItems}
                value={overlay.activeTab}
                onPressItem={overlay.handlePressItem}
              />
            </GridColumn>
            <GridColumn size={9} style={styles.list}>
              {overlay.activeKind ? (
                renderList(overlay.activeKind)
              ) : (
                <SavedFiltersList
                  savedFilters={overlay.savedFiltersByGender}
                  initializing={overlay.initializingSavedFilters}
                  onPress={overlay.handlePressSavedFilter}
                  onPressDelete={overlay.deleteSavedFilter}
                />
              )}
            </GridColumn>
          </GridRow>
        </Container>
      </View>
    </View>
  );
}

const styles = createStyles({
  overlay: { flex: 1 },
  body: { flex: 1, borderTopWidth: 1, borderColor: '$dividerColor' },
  columns: { flex: 1 },
  menu: { paddingTop: '$unit * 5' },
  list: { height: '100%', paddingTop: '$unit * 3.5' },
  // Rendered before the long lists, so that keyboards and screen readers reach it first.
  submit: {
    position: 'absolute',
    zIndex: 1,
    bottom: '$unit * 9',
    left: 0,
    right: 0,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
