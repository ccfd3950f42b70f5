import { CommonActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import type { ProductDetailRouteParams } from './routeParams';
import { ERoute } from './routes';

/** Opens a product over the place where the customer is; going back leads there. */
export const openProduct = (params: ProductDetailRouteParams): void =>
  navigationRef.dispatch(CommonActions.navigate(ERoute.PRODUCT_DETAIL, params));
