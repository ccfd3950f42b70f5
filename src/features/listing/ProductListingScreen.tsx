import { View } from 'react-native';

import { Position } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { Button } from '../../ui/Button';
import { createStyles } from '../../ui/createStyles';
import { VisuallyHiddenTitle } from '../../ui/headers/VisuallyHiddenTitle';
import { useDimensions } from '../../ui/layout/useDimensions';
import { styleVariables } from '../../ui/styleVariables';
import { appTestIDs } from '../../ui/testIDs';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { Notifications } from '../../ui/toasts/NotificationsHost';
import { FilterView } from './components/FilterView';
import { ListedProducts } from './components/ListedProducts';
import { ListingHeader } from './components/ListingHeader';
import { SortByOverlay } from './components/SortByOverlay';
import { ProductListingSaleCheckboxes } from './ProductListingSaleCheckboxes';
import { FilterViewSavedFilters } from './savedFilters/FilterViewSavedFilters';
import { SavedFiltersNameOverlay } from './savedFilters/SavedFiltersNameOverlay';
import { usePrefetchProducts } from './useGetProductsByFilters';
import { useListing } from './useListing';
import { useProductListingScreen } from './useProductListingScreen';

/** Prefetches the products while the screen is still being rendered. */
export const ScreenPrefetch = () => {
  usePrefetchProducts(useListing().listingQuery);
  return null;
};

const toastPosition = { [Position.TOP]: { top: 0 } };

export const ProductListingScreen = () => {
  const { t } = useTranslation();
  const { bottomNavHeight } = useDimensions();
  const screen = useProductListingScreen();
  const { searchWords, filterTags, showsRelatedBrands } = screen;
  const isSaleShown = screen.sales.sale || screen.sales.privateSale;

  const renderFilters = () =>
    screen.isSavedFiltersEnabled ? (
      <FilterViewSavedFilters
        filters={filterTags}
        query={searchWords}
        onRemove={screen.handleRemoveFilters}
        onRemoveSearch={screen.handleRemoveSearch}
        onSaveFilters={screen.handleSaveFilters}
        savedFiltersName={screen.matchingSavedFilters?.name}
        showSaveFiltersCTA={Boolean(searchWords) || !screen.matchingSavedFilters}
        style={styles.filterBar}
      />
    ) : (
      <FilterView
        filters={filterTags}
        query={searchWords}
        onRemove={screen.handleRemoveFilters}
        onRemoveSearch={screen.handleRemoveSearch}
        onRemoveAll={screen.handleRemoveAllFilters}
        style={styles.filterBar}
      />
    );

  const headerHeight = screen.headerHeight + (showsRelatedBrands ? RELATED_BRANDS_HEIGHT : 0);
  return (
    <View style={[styles.screen, { paddingBottom: bottomNavHeight }]}>
      <VisuallyHiddenTitle>
        {[screen.genderLabel, searchWords, ...filterTags.map(({ title }) => title)]
          .filter(Boolean)
          .join(', ')}
      </VisuallyHiddenTitle>
      <ListingHeader
        animationHeaderVisible={screen.animationHeaderVisible}
        animationGenderVisible={screen.animationGenderVisible}
        leftButton={screen.headerLeftButton}
        cartCount={screen.cartCount}
        onOpenBag={screen.handleOpenBag}
        gender={screen.gender}
        genderLabel={screen.genderLabel}
        onChangeGender={screen.handleChangeGender}
        onPressHeading={screen.showDepartments}
        onLayout={screen.handleLayoutHeader}
      >
        <Notifications notificationsKey={NotificationsKey.PLP} positionStyles={toastPosition} />
        {renderFilters()}
        <ProductListingSaleCheckboxes
          sales={screen.sales}
          onChange={screen.handleChangeSales}
          style={styles.saleBoxes}
        />
      </ListingHeader>
      <View style={[styles.buttons, { bottom: bottomNavHeight }]}>
        <Button
          size="sm"
          title={t('productListing.sortBottomSelectorTitle')}
          onPress={screen.openSortByOverlay}
          testID={appTestIDs.PLP.sortByButton}
          style={styles.button}
        />
        <Button
          size="sm"
          title={t('productListing.filterButtonTitle')}
          onPress={screen.openFilterOverlay}
          testID={appTestIDs.PLP.filtersButton}
          style={styles.button}
        />
      </View>
      <ListedProducts
        listRef={screen.listRef}
        offset={screen.offset}
        onScroll={screen.handleScroll}
        headerHeight={headerHeight}
        heading={showsRelatedBrands ? t('search.showRelated', { brand: searchWords }) : ''}
        products={screen.productList}
        listKey={screen.listKey}
        isTwoColumnEnabled={screen.isTwoColumnEnabled}
        isLoading={screen.isLoading}
        productsIsLoading={screen.productsIsLoading}
        failure={screen.failure}
        onRetry={screen.retry}
        nextPage={screen.nextPage}
        onRetryPage={screen.fetchNextPage}
        noProductsMessage={screen.noProductsMessage}
        onPressProduct={screen.handleNavigateToProduct}
        onEndReached={screen.fetchMoreProducts}
        onVisibleImagesLoadEnded={screen.handleVisibleImagesLoadEnded}
        onBegin={screen.showHeaderAtOnce}
      />
      {/* Rendered after the first products, because even a closed sheet would delay them. */}
      {(screen.hasOpened || screen.isSortByOverlayOpen) && (
        <SortByOverlay
          isOpen={screen.isSortByOverlayOpen}
          close={screen.closeSortByOverlay}
          activeOrderByOption={screen.orderByOption}
          markdownSort={screen.markdownSort}
          onOptionPress={screen.handleUpdateOrderByOption}
          isSearching={Boolean(searchWords)}
          isSaleShown={isSaleShown}
        />
      )}
      {(screen.hasOpened || screen.isSavedFiltersNameOverlayOpen) && (
        <SavedFiltersNameOverlay
          isOpen={screen.isSavedFiltersNameOverlayOpen}
          existingNames={screen.existingSavedFilterNames}
          nameHint={screen.savedFiltersNameHint}
          onClose={screen.closeSavedFiltersNameOverlay}
          onSave={screen.saveFiltersWithName}
        />
      )}
    </View>
  );
};

const RELATED_BRANDS_HEIGHT = styleVariables.$unit * 6;

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  filterBar: { paddingHorizontal: '$unit * 2' },
  saleBoxes: {
    height: '$unit * 8',
    alignItems: 'center',
    paddingHorizontal: '$containerPadding',
    backgroundColor: '$backgroundColorDefault',
  },
  // Rendered before the products, so that keyboards and screen readers needn't pass the long list first.
  buttons: {
    position: 'absolute',
    zIndex: 1,
    left: 0,
    right: 0,
    flexDirection: 'row',
    paddingHorizontal: '$unit * 13',
    marginBottom: '$unit * 3',
    pointerEvents: 'box-none',
  },
  button: { flex: 1, height: '$unit * 7', marginHorizontal: 0.5 },
});
