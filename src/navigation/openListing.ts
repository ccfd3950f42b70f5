import { CommonActions } from '@react-navigation/native';

import type { ProductListingParams } from '../state/listingParams';
import { navigationRef } from './navigationRef';
import { ERoute } from './routes';

/** Opens a product listing over the place where the customer is; going back leads there. */
export const openListing = (params: ProductListingParams): void =>
  navigationRef.dispatch(CommonActions.navigate(ERoute.PRODUCT_LISTING, params));
