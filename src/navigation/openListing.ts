import { CommonActions, StackActions } from '@react-navigation/native';

import { getNestedField } from '../base/logs/unknownRecord';
import type { ProductListingParams } from '../data/catalogue/listingParams';
import { navigationRef } from './navigationRef';
import { openInTab } from './openInTab';
import { findOpenScreen } from './openScreens';
import { ERoute } from './routes';

/** Whether the Shop tab's listing was opened over another screen. If so, it keeps its back button. */
const isNestedListingOpen = (): boolean => {
  const [root] = findOpenScreen(ERoute.TABS) ?? [];
  const tabs = root?.stack.routes[root.position]?.state?.routes ?? [];
  const shop = tabs.find(({ name }) => name === ERoute.TAB_SHOP)?.state?.routes ?? [];
  const listing = shop.filter(({ name }) => name === ERoute.PRODUCT_LISTING).at(-1);
  return getNestedField(listing?.params, 'nested') === true;
};

const openInShopTab = (params: ProductListingParams) =>
  navigationRef.dispatch(
    CommonActions.navigate(
      ERoute.TABS,
      {
        screen: ERoute.TAB_SHOP,
        params: {
          screen: ERoute.PRODUCT_LISTING,
          params: isNestedListingOpen() ? { ...params, nested: true } : params,
          pop: true,
        },
      },
      { pop: true },
    ),
  );

/**
 * Opens a product listing. With `nested`, it opens over the selected tab's current screen; otherwise, it
 * replaces the current product page, or opens in the Shop tab.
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
