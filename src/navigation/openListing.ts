import { CommonActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import type { ProductListingParams } from './routeParams';
import { ERoute } from './routes';

/** Opens a product listing over the place where the customer is; going back leads there. */
export const openListing = (params: ProductListingParams): void =>
  navigationRef.dispatch(CommonActions.navigate(ERoute.PRODUCT_LISTING, params));
