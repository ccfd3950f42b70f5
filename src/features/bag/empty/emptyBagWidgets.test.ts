import { chooseWidgets } from './emptyBagWidgets';

test.each([
  [true, true, 'B', 'wishlist,recentlyViewed'],
  [true, true, 'C', 'recentlyViewed,wishlist'],
  [true, false, 'C', 'wishlist'],
  [false, true, 'B', 'recentlyViewed'],
  [false, false, 'B', 'newArrivals'],
])('wishes %s, viewed products %s, variant %s: %s', (wishes, viewed, variant, widgets) => {
  const eligibility = {
    canUserViewWishlist: wishes,
    canUserViewRecentlyViewedWidget: viewed,
  };
  expect(chooseWidgets(eligibility, variant).join()).toBe(widgets);
});
