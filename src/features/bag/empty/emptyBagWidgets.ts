import { EmptyCartExperimentVariants } from '../bagView';

export type EmptyBagWidget = 'wishlist' | 'recentlyViewed' | 'newArrivals';

type Eligibility = { canUserViewWishlist: boolean; canUserViewRecentlyViewedWidget: boolean };

/**
 * The widgets of an empty bag, from top to bottom. New arrivals appear only if there is no personal widget.
 */
export const chooseWidgets = (
  { canUserViewWishlist, canUserViewRecentlyViewedWidget }: Eligibility,
  variant: string,
): EmptyBagWidget[] => {
  const personal: EmptyBagWidget[] = [
    ...(canUserViewWishlist ? (['wishlist'] as const) : []),
    ...(canUserViewRecentlyViewedWidget ? (['recentlyViewed'] as const) : []),
  ];
  if (personal.length === 0) return ['newArrivals'];
  return variant === EmptyCartExperimentVariants.B ? personal : personal.reverse();
};
