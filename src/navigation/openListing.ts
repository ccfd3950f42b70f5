import { CommonActions, StackActions } from '@react-navigation/native';

import { fieldAt } from '../base/logs/fields';
import type { ProductListingParams } from '../data/catalogue/listingParams';
import { navigationRef } from './navigationRef';
import { openInTab } from './openInTab';
import { findOpenScreen } from './openScreens';
import { ERoute } from './routes';

/** The Shop tab's open listing may lie over another screen, and keeps its way back there. */
const liesOverOther = (): boolean => {
  const [root] = findOpenScreen(ERoute.TABS) ?? [];
  const tabs = root?.stack.routes[root.position]?.state?.routes ?? [];
  const shop = tabs.find(({ name }) => name === ERoute.TAB_SHOP)?.state?.routes ?? [];
  const listing = shop.filter(({ name }) => name === ERoute.PRODUCT_LISTING).at(-1);
  return fieldAt(listing?.params, 'nested') === true;
};

const openInShopTab = (params: ProductListingParams) =>
  navigationRef.dispatch(
    CommonActions.navigate(
      ERoute.TABS,
      {
        screen: ERoute.TAB_SHOP,
        params: {
          screen: ERoute.PRODUCT_LISTING,
          params: liesOverOther() ? { ...params, nested: true } : params,
          pop: true,
        },
      },
      { pop: true },
    ),
  );

/**
 * Opens a product listing. A nested one lies over the place where the customer is, and going back leads
 * there. Any other is the Shop tab's own, where it takes the place of the one that is open: so do the
 * results of a search and of the filters. A product page that has nothing to show gives way to its listing.
 */
export const openListing = (params: ProductListingParams): void => {
  if (params.nested) {
    openInTab(() => StackActions.push(ERoute.PRODUCT_LISTING, params));
  } else if (navigationRef.getCurrentRoute()?.name === ERoute.PRODUCT_DETAIL) {
    navigationRef.dispatch(StackActions.replace(ERoute.PRODUCT_LISTING, params));
  } else {
    openInShopTab(params);
  }
};
