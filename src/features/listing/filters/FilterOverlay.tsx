import { useDeferredValue } from 'react';
import { View } from 'react-native';

import { Position } from '../../../base/toast';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { sortSizes } from '../../../data/sizes/sortSizes';
import { useTranslation } from '../../../i18n/useTranslation';
import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { Header } from '../../../ui/headers/Header';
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
import { byTitle, type FiltersByType } from './filterLists';
import { EFilterTabs } from './filterTabs';
import { type FilterOverlayProps, useFilterOverlay } from './useFilterOverlay';

const toastPosition = { [Position.TOP]: { top: 0 } };

/** The most that can be chosen of a kind; of the others there is no end. */
const limits = { brands: 50, categories: 30, sizes: 10 };

const isFull = ({ brands, categories, sizes }: FiltersByType): boolean =>
  brands.length >= limits.brands ||
  categories.length >= limits.categories ||
  sizes.length >= limits.sizes;

/** Everything that a listing can be filtered by. Nothing reaches the listing until it is submitted. */
export function FilterOverlay(props: FilterOverlayProps) {
  const { allSelectedFilters, onCancel } = props;
  // A choice counts at once, also for a quick thumb on the button; a thousand rows take their time.
  const filters = useDeferredValue(props.filters);
  const earlierSelection = useDeferredValue(props.selectedFilters);
  // Only the rows refuse one choice too many, so then they can't wait.
  const selectedFilters = isFull(props.selectedFilters) ? props.selectedFilters : earlierSelection;
  const { addSelectedFilter, removeSelectedFilter, clearFilters } = props;
  const { t } = useTranslation();
  const overlay = useFilterOverlay(props);

  const handlePress = (filter: FilterItem, isActive: boolean) =>
    isActive ? addSelectedFilter(filter) : removeSelectedFilter(filter);

  const drawList = () => {
    switch (overlay.activeTab) {
      case EFilterTabs.DESIGNERS:
        return (
          <FilterListContainer
            key="designers"
            type="section"
            data={filters.brands}
            selectedFilters={selectedFilters.brands}
            onPress={handlePress}
            maxSelection={limits.brands}
            isSticky
            hasSidebar
          />
        );
      case EFilterTabs.CATEGORIES:
        return (
          <FilterListContainer
            key="categories"
            type="section"
            data={filters.categories}
            selectedFilters={selectedFilters.categories}
            onPress={handlePress}
            maxSelection={limits.categories}
          />
        );
      case EFilterTabs.COLORS:
        return (
          <FilterListContainer
            key="colors"
            type="list"
            data={[...filters.colors].sort(byTitle)}
            selectedFilters={selectedFilters.colors}
            onPress={handlePress}
          />
        );
      case EFilterTabs.SIZES:
        return (
          <FilterListContainer
            key="sizes"
            type="list"
            data={sortSizes(filters.sizes)}
            selectedFilters={selectedFilters.sizes}
            onPress={handlePress}
            maxSelection={limits.sizes}
          />
        );
      case EFilterTabs.MORE_FILTERS:
        return (
          <FilterListContainer
            key="tags"
            type="section"
            data={filters.tags}
            selectedFilters={selectedFilters.tags}
            onPress={handlePress}
            isSticky
          />
        );
      case EFilterTabs.SAVED:
        return (
          <SavedFiltersList
            savedFilters={overlay.savedFiltersByGender}
            initializing={overlay.initializingSavedFilters}
            onPress={overlay.handlePressSavedFilter}
            onPressDelete={overlay.deleteSavedFilter}
          />
        );
    }
  };

  return (
    <View style={styles.overlay}>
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
              {drawList()}
            </GridColumn>
          </GridRow>
        </Container>
      </View>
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
    </View>
  );
}

const styles = createStyles({
  overlay: { flex: 1 },
  body: { flex: 1, borderTopWidth: 1, borderColor: '$dividerColor' },
  columns: { flex: 1 },
  menu: { paddingTop: '$unit * 5' },
  list: { height: '100%', paddingTop: '$unit * 3.5' },
  submit: {
    position: 'absolute',
    bottom: '$unit * 9',
    left: 0,
    right: 0,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
