import { useFeatureFlag } from '../../../base/settings/featureFlags';
import type { ProductSummary } from '../../../data/products/productSummary';
import type { PromoMessageProps } from '../../checkout/PromoMessage';
import { BagEmptyState } from './BagEmptyState';
import { chooseWidgets, type EmptyBagWidget } from './emptyBagWidgets';
import { NewArrivalsWidget } from './NewArrivalsWidget';
import { RecentlyViewedWidget } from './RecentlyViewedWidget';
import { type ShownWidget, useBagEmptyState } from './useBagEmptyState';
import { WishlistWidgetGeneric } from './WishlistWidgetGeneric';

/** Chooses the products that an empty bag suggests. */
export function BagEmptyStateContainer({ promoMessage }: { promoMessage?: PromoMessageProps }) {
  const { mobileEmptyCartExperimentEnabled: variant } = useFeatureFlag();
  const state = useBagEmptyState();
  const { fireWidgetHeaderClickEvent, fireWidgetItemClickEvent, navigateToProductDetail } = state;
  const names = chooseWidgets(state, variant);

  const renderWidget = (name: EmptyBagWidget, order: number) => {
    const widget: ShownWidget = { name, order, listed: names.join() };
    const shared = {
      loading: state.isWidgetsDataLoading,
      onProductCardPress: (product: ProductSummary, index: number) => {
        fireWidgetItemClickEvent(widget, product, index);
        navigateToProductDetail(product, name);
      },
    };
    switch (name) {
      case 'wishlist':
        return (
          <WishlistWidgetGeneric
            {...shared}
            key={name}
            wishes={state.wishes}
            onEndButtonPress={() => {
              fireWidgetHeaderClickEvent(widget, 'wishlist');
              state.navigateToWishlist();
            }}
            testID="emptyCartWishlistWidget"
          />
        );
      case 'recentlyViewed':
        return (
          <RecentlyViewedWidget
            {...shared}
            key={name}
            recentlyViewedData={state.recentlyViewedData}
            testID="emptyCartRecentlyViewedWidget"
          />
        );
      case 'newArrivals':
        return (
          <NewArrivalsWidget
            {...shared}
            key={name}
            newArrivals={state.newArrivals}
            onEndButtonPress={() => {
              fireWidgetHeaderClickEvent(widget, 'plp');
              state.navigateToNewArrivalsProductListing();
            }}
            testID="emptyCartNewArrivalsWidget"
          />
        );
    }
  };

  return (
    <BagEmptyState
      emptyMessage={state.emptyMessage}
      ctaText={state.ctaText}
      handleCtaPress={state.handleCtaPress}
      widgets={names.map(renderWidget)}
      promoMessage={promoMessage}
    />
  );
}
