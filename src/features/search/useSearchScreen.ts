import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';

import { EDataSource, Gender } from '../../base/enums';
import { OrderByField, OrderByOption } from '../../data/catalogue/generated';
import type { ProductListingParams } from '../../data/catalogue/listingParams';
import type { ProductSummary } from '../../data/products/productSummary';
import { openListing } from '../../navigation/openListing';
import { openProduct } from '../../navigation/openProduct';
import type { RootStackParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { useCustomer } from '../../state/customer';
import { useSalesInfo } from '../../state/salesInfo';
import { EventType } from '../../telemetry/analytics/events';
import { SearchWidgetId } from '../../telemetry/analytics/events/home';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { timings } from '../../ui/timings';
import { getActiveSales, noSales, toSaleFilters } from '../listing/saleCheckboxes';
import { useDebounce } from './search';
import { PREFETCH_DELAY } from './useAutosuggestion';
import { useBrandsAdjacencies } from './useBrandsAdjacencies';

/** The widget in which the customer chose something. `order_of_widget` is its position, counted from 0. */
export type WidgetSearchAnalyticsParams = {
  search_widget_id: SearchWidgetId;
  order_of_widget: number;
};

type SearchAnalyticsParams = WidgetSearchAnalyticsParams & {
  gender: Gender;
  search_term: string;
  order_of_click: number;
};

export type SearchScreenProps = StackScreenProps<RootStackParams, typeof ERoute.SEARCH>;

const screenTypes = new Map<string | undefined, string>([
  [ERoute.HOME, 'home_page'],
  [ERoute.TAB_SHOP, 'plp'],
  [ERoute.PRODUCT_DETAIL, 'pdp'],
]);

const logSearchAnalytics = (choice: SearchAnalyticsParams) =>
  void logAppEvent(EventType.Search, {
    gender: choice.gender,
    searchTerm: choice.search_term,
    widget: choice.search_widget_id,
    widgetPosition: choice.order_of_widget,
    choicePosition: choice.order_of_click,
  });

/** How long a submitted search waits for related designers before it opens the listing without them. */
const TIMEOUT = timings.time1000;

const dismissKeyboard = () => Keyboard.dismiss();

export const useSearchScreen = ({ navigation, route }: SearchScreenProps) => {
  const { gender, sourceScreen, sales: openedWith = noSales } = route.params ?? {};
  const { preferredGender } = useCustomer();
  const [query, setQuery] = useState('');
  const [selectedGender, setSelectedGender] = useState(gender ?? preferredGender ?? Gender.Women);
  const [chosenSales, handleChangeSales] = useState(openedWith);
  const sales = getActiveSales(chosenSales, useSalesInfo());
  const screenType = screenTypes.get(sourceScreen) ?? 'other';

  const [isSubmitted, setIsSubmitted] = useState(false);
  const settledQuery = useDebounce(query, PREFETCH_DELAY, false);
  // A submitted text is searched for at once, without waiting for a pause in typing.
  const askedQuery = isSubmitted ? query : settledQuery;
  const found = useBrandsAdjacencies({ gender: selectedGender, query: askedQuery ?? '', sales });
  // Related designers of an earlier text don't count.
  const relatedBrands = askedQuery === query ? found.relatedBrands : undefined;

  useEffect(() => {
    void logAppEvent(EventType.SearchBegin, { gender: selectedGender, screenType });
  }, [selectedGender, screenType]);

  const saleFilters = toSaleFilters(sales);
  const navigateToProductListing = ({ gender, filters, query, orderBy }: ProductListingParams) => {
    dismissKeyboard();
    openListing({
      gender: gender ?? selectedGender,
      filters: { ...filters, ...saleFilters },
      isSearching: true,
      query,
      orderBy,
    });
  };
  const navigateToProduct = (products: readonly ProductSummary[], id: string) => {
    dismissKeyboard();
    openProduct({
      product: products.find((product) => product.id === Number(id)),
      id,
      dataSource: EDataSource.HALCYRA,
    });
  };
  const openRelatedBrands = () => {
    dismissKeyboard();
    openListing({
      gender: selectedGender,
      filters: saleFilters,
      relatedBrands,
      query,
      orderBy: { field: OrderByField.NewArrivals, direction: OrderByOption.Desc },
    });
  };

  const handleClose = () => {
    dismissKeyboard();
    navigation.goBack();
  };

  const openResults = useEffectEvent(() => {
    setIsSubmitted(false);
    // The customer may have closed the search meanwhile.
    if (!navigation.isFocused()) return;
    if (relatedBrands?.length) openRelatedBrands();
    else navigateToProductListing({ query });
  });
  const delay = found.loadingProducts ? TIMEOUT : 0;
  useEffect(() => {
    if (!isSubmitted) return;
    const timer = setTimeout(() => openResults(), delay);
    return () => clearTimeout(timer);
  }, [isSubmitted, delay]);

  return {
    query,
    selectedGender,
    sales,
    dismissKeyboard,
    handleChangeQuery(text: string) {
      setQuery(text);
      setIsSubmitted(false);
    },
    handleClose,
    logSearchAnalytics,
    handleChangeGender: (next: Gender) => {
      void logAppEvent(EventType.SearchScopeClicked, { gender: next, screenType });
      setSelectedGender(next);
    },
    handleChangeSales,
    /** Searches for the text exactly as it was typed, without a suggestion. */
    handleSearch: () => {
      if (isSubmitted) return;
      if (!query.trim()) {
        handleClose();
        return;
      }
      logSearchAnalytics({
        gender: selectedGender,
        search_term: query,
        search_widget_id: SearchWidgetId.QUERY,
        order_of_widget: 0,
        order_of_click: 0,
      });
      setIsSubmitted(true);
    },
    navigatePLPWithAnalytics: (params: ProductListingParams, choice: SearchAnalyticsParams) => {
      navigateToProductListing(params);
      logSearchAnalytics(choice);
    },
    navigateToProductWithAnalytics: (
      products: readonly ProductSummary[],
      id: string,
      choice: SearchAnalyticsParams,
    ) => {
      navigateToProduct(products, id);
      logSearchAnalytics(choice);
    },
    navigateRelatedBrandsWithAnalytics: (widget: WidgetSearchAnalyticsParams) => {
      logSearchAnalytics({
        ...widget,
        gender: selectedGender,
        search_term: query,
        order_of_click: 0,
      });
      openRelatedBrands();
    },
  };
};

export type SearchScreenState = ReturnType<typeof useSearchScreen>;
