import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { useNavigation, useScrollToTop } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type Animated from 'react-native-reanimated';

import { EDataSource, type Gender } from '../../base/enums';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useConnection } from '../../base/useConnection';
import { useStableFunction } from '../../base/useStableFunction';
import { FallbackType } from '../../data/catalogue/generated';
import type { FilterItem, ProductOrderBy } from '../../data/catalogue/listingParams';
import { genderToLabel } from '../../data/products/genders';
import { useTranslation } from '../../i18n/useTranslation';
import { openBag } from '../../navigation/openBag';
import { openProduct } from '../../navigation/openProduct';
import type { TabParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { appAnalytics } from '../../telemetry/analytics/appAnalytics';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { useLoadTime } from '../../telemetry/useLoadTime';
import { appTestIDs } from '../../ui/testIDs';
import { useCart } from '../bag/cart';
import { useGetProductsFallbacks } from '../search/productQueries';
import type { ListingChange } from './changeListing';
import { getFiltersTags } from './filters/filterLists';
import { standardSort } from './listingSort';
import { getNoProductsMessage } from './noProductsMessage';
import { type SaleCheckboxes, toSaleFilters } from './saleCheckboxes';
import { useSavedFiltersOnPLP } from './savedFilters/useSavedFiltersOnPLP';
import { useGetProductsByFilters } from './useGetProductsByFilters';
import { useListing } from './useListing';
import { useListingAnalytics } from './useListingAnalytics';
import { useListingHeader } from './useListingHeader';

export const useProductListingScreen = () => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  const { isTwoColumnEnabled } = useFeatureFlag();
  const { cartCount } = useCart();
  const isConnected = useConnection();
  const listing = useListing();
  const { params, gender, sales, searchText, orderBy } = listing;

  const filterTags = getFiltersTags(params.filters ?? {});
  const savedFilters = useSavedFiltersOnPLP({
    selectedFilters: filterTags,
    gender,
    searchQuery: searchText,
  });
  const { matchingSavedFilters } = savedFilters;
  const reports = useListingAnalytics({ listing, filterTags, matchingSavedFilters });

  const { loadMissingProducts, products, ...productQuery } = useGetProductsByFilters({
    ...listing.listingQuery,
    isConnected,
    onCompleted: reports.reportAnswer,
  });
  const { isLoading } = productQuery;
  const handleVisit = useEffectEvent(loadMissingProducts);
  useEffect(() => navigation.addListener('focus', () => handleVisit()), [navigation]);
  // A press on the tab that is already open fires no `focus` event.
  useEffect(
    () =>
      navigation
        .getParent<BottomTabNavigationProp<TabParams>>()
        ?.addListener('tabPress', () => navigation.isFocused() && handleVisit()),
    [navigation],
  );
  const { fallback } = useGetProductsFallbacks({
    gender,
    sales,
    query: searchText,
    fallbacks: FallbackType.LatestArrivals,
    skip: !searchText,
  });

  const isEmpty = !isLoading && !products?.length;

  const [hasOpened, setHasOpened] = useState(false);
  const handleVisibleImagesLoadEnded = () => setHasOpened(true);
  if (isEmpty && !hasOpened) setHasOpened(true);
  useLoadTime('screen_load_time', !hasOpened);

  const listRef = useRef<Animated.ScrollView>(null);
  useScrollToTop(listRef);
  const [headerHeight, setHeaderHeight] = useState(0);
  const header = useListingHeader();
  const showHeaderAtOnce = useEffectEvent(header.showHeaderAtOnce);
  useLayoutEffect(() => showHeaderAtOnce(), [params]);

  const resetView = () => {
    header.showHeader();
    listRef.current?.scrollTo({ y: 0, animated: false });
  };
  const change = (changed: ListingChange) => {
    resetView();
    listing.change(changed);
  };

  const [isSortByOverlayOpen, setIsSortByOverlayOpen] = useState(false);

  const openSearch = () =>
    navigation.navigate(ERoute.SEARCH, {
      gender,
      sourceScreen: ERoute.TAB_SHOP,
      sales,
    });

  return {
    ...savedFilters,
    ...header,
    cartCount,
    gender,
    genderLabel: genderToLabel(gender, t),
    filterTags,
    /** The search text, which stays visible while the related brands that it found are listed. */
    searchWords: params.query || params.q,
    showsRelatedBrands: Boolean(params.relatedBrands?.length),
    sales,
    /** True once the customer sees the first products, or a message instead of them. */
    hasOpened,
    isSortByOverlayOpen,
    openSortByOverlay: () => setIsSortByOverlayOpen(true),
    closeSortByOverlay: () => setIsSortByOverlayOpen(false),
    orderByOption: orderBy,
    markdownSort: listing.markdownSort,
    ...productQuery,
    // Always calls the newest version, even while `ListedProducts` still shows the previous list.
    fetchMoreProducts: useStableFunction(productQuery.fetchMoreProducts),
    productList: products,
    isTwoColumnEnabled,
    noProductsMessage: isEmpty
      ? getNoProductsMessage(
          { query: params.query, gender, genderRedirects: fallback?.genderRedirects },
          t,
        )
      : undefined,
    listRef,
    handleVisibleImagesLoadEnded,
    headerHeight,
    handleLayoutHeader: ({ nativeEvent }: LayoutChangeEvent) => {
      const { height } = nativeEvent.layout;
      // Ignores the height 0, which browsers report while another tab of the app is open.
      if (height > 0) setHeaderHeight(height);
    },
    headerLeftButton: params.nested
      ? { label: t('header.back'), onPress: navigation.goBack, testID: appTestIDs.PLP.backButton }
      : { label: t('header.search'), onPress: openSearch, testID: appTestIDs.PLP.searchButton },

    handleChangeGender: (department: Gender) => {
      change({ type: 'gender', gender: department });
      void appAnalytics.logEvent('change_gender', { gender: department });
    },
    handleChangeSales: (chosen: SaleCheckboxes) => change({ type: 'sales', sales: chosen }),
    handleRemoveFilters: (item: FilterItem) => change({ type: 'removeFilter', item }),
    handleRemoveSearch: () => change({ type: 'removeSearch' }),
    handleRemoveAllFilters: () => {
      change({ type: 'removeAll' });
      listing.updateOrderByOption(standardSort);
    },
    handleUpdateOrderByOption: (chosen: ProductOrderBy | undefined) => {
      reports.reportSort(chosen);
      listing.updateOrderByOption(chosen);
      resetView();
    },
    openFilterOverlay: () => {
      void logAppEvent(EventType.ProductListPageFiltersClicked, { gender });
      navigation.navigate(ERoute.FILTERS, {
        gender,
        orderBy,
        filters: { ...params.filters, ...toSaleFilters(listing.askedSales) },
        query: params.query ?? params.q,
        relatedBrands: params.relatedBrands,
        localization: params.localization,
        brands: params.brands,
        categories: params.categories,
      });
    },
    handleOpenBag: () => openBag(),
    handleNavigateToProduct: (id: string, sku: string, index: number) => {
      reports.reportProduct(sku, index);
      openProduct({
        product: products?.find((product) => product.id === Number(id)),
        id,
        dataSource: EDataSource.HALCYRA,
      });
      header.showHeaderOnReturn();
    },
  };
};
