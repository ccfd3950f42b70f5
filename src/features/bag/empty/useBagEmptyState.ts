import { useNavigation } from '@react-navigation/native';

import { EDataSource, Gender } from '../../../base/enums';
import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { OrderByField, OrderByOption } from '../../../data/catalogue/generated';
import type { ProductSummary } from '../../../data/products/productSummary';
import { useTranslation } from '../../../i18n/useTranslation';
import { openListing } from '../../../navigation/openListing';
import { openProduct } from '../../../navigation/openProduct';
import { openWishlist } from '../../../navigation/openWishlist';
import { ERoute } from '../../../navigation/routes';
import { useCustomer } from '../../../state/customer';
import { useSalesInfo } from '../../../state/salesInfo';
import { useGetRecentViewedProducts } from '../../../state/useGetRecentViewedProducts';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useWishlistState } from '../../wishlist/wishlistState';
import { canBeBought, withoutNulls } from '../lineItems';
import type { EmptyBagWidget } from './emptyBagWidgets';
import { useGetNewArrivalsWidgetProducts } from './useGetNewArrivalsWidgetProducts';

/**
 * A widget and its position on the page, for analytics. `listed` contains the names of all widgets on the
 * page.
 */
export type ShownWidget = { name: EmptyBagWidget; order: number; listed: string };

export const useBagEmptyState = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { isLoggedIn, preferredGender } = useCustomer();
  const { salesOrPrivateSalesEnabled, isUserEligibleForPrivateSales } = useSalesInfo();
  const { isMobileRecentlyViewedFromFederationEnabled } = useFeatureFlag();

  const { data: wishlist, isLoading } = useWishlistState();
  const isWishlistLoading = isLoading && !wishlist;
  const { recentlyViewedData, loading: isRecentLoading } = useGetRecentViewedProducts();
  // New arrivals load as soon as the wishlist or the viewed products turn out to have nothing to show.
  const wishes = withoutNulls(wishlist?.items).filter((wish) => canBeBought(wish));
  const canUserViewWishlist = isWishlistLoading || wishes.length > 0;
  const canUserViewRecentlyViewedWidget =
    isRecentLoading || Boolean(recentlyViewedData?.products.length);
  const { newArrivals, isNewArrivalsDataLoading } = useGetNewArrivalsWidgetProducts(
    canUserViewWishlist && canUserViewRecentlyViewedWidget,
  );

  const sources: Record<EmptyBagWidget, EDataSource> = {
    wishlist: EDataSource.APPSYNC,
    recentlyViewed: isMobileRecentlyViewedFromFederationEnabled
      ? EDataSource.HALCYRA
      : EDataSource.APPSYNC,
    newArrivals: EDataSource.HALCYRA,
  };

  const navigateToNewArrivalsProductListing = () =>
    openListing({
      nested: true,
      orderBy: { field: OrderByField.Position, direction: OrderByOption.Desc },
      gender: preferredGender ?? Gender.Women,
    });

  const fireEvent = (
    { name, order, listed }: ShownWidget,
    pressed: { links_to: string; sku: string; order_of_product: number },
  ) =>
    void logAppEvent(EventType.CartWidgetSuggestionClicked, {
      is_sale: salesOrPrivateSalesEnabled ? 1 : 0,
      is_private_sale: isUserEligibleForPrivateSales ? 1 : 0,
      listed_widgets: listed,
      order_of_widget: order,
      widget_name: name,
      links_to: pressed.links_to,
      current_sku: pressed.sku,
      clicked_sku: pressed.sku,
      order_of_product: pressed.order_of_product,
    });

  return {
    wishes,
    recentlyViewedData,
    newArrivals,
    canUserViewWishlist,
    canUserViewRecentlyViewedWidget,
    isWidgetsDataLoading: isWishlistLoading || isRecentLoading || isNewArrivalsDataLoading,
    emptyMessage: t(
      isLoggedIn ? 'bag.emptyState.loggedIn.message' : 'bag.emptyState.loggedOut.message',
    ),
    ctaText: t(isLoggedIn ? 'bag.emptyState.loggedIn.cta' : 'bag.emptyState.loggedOut.cta'),
    handleCtaPress: isLoggedIn
      ? navigateToNewArrivalsProductListing
      : () => navigation.navigate(ERoute.LOGIN_REGISTER, { referringScreen: 'CART' }),
    navigateToProductDetail: (product: ProductSummary, widget: EmptyBagWidget) =>
      openProduct({ product, id: String(product.id), dataSource: sources[widget] }),
    navigateToNewArrivalsProductListing,
    navigateToWishlist: openWishlist,
    fireWidgetHeaderClickEvent: (widget: ShownWidget, linksTo: 'wishlist' | 'plp') =>
      fireEvent(widget, { links_to: linksTo, sku: 'null', order_of_product: -1 }),
    fireWidgetItemClickEvent: (widget: ShownWidget, { productCode }: ProductSummary, at: number) =>
      fireEvent(widget, { links_to: 'pdp', sku: productCode, order_of_product: at }),
  };
};
