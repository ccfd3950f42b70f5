import { StackActions } from '@react-navigation/native';

import { getNestedField } from '../base/logs/unknownRecord';
import { openInTab } from './openInTab';
import { closeScreen, findOpenScreen, getTopIndex } from './openScreens';
import type { ProductDetailRouteParams } from './routeParams';
import { ERoute } from './routes';

/** Identifies the product that a screen shows, even after a swipe to a related product. */
const identityOf = (params: unknown) =>
  `${getNestedField(params, 'id')}_${getNestedField(params, 'relatedProductIndex') || 0}`;

/** The bag, if it was opened from this product's page. */
const findBagOf = (id: string) => {
  const bag = findOpenScreen(ERoute.BAG)?.at(-1);
  const params = bag?.stack.routes[bag.position]?.params;
  return getNestedField(params, 'previousPDPProductId') === id
    ? findOpenScreen(ERoute.BAG_CHECKOUT)
    : undefined;
};

/**
 * Opens a product over the selected tab's current screen. If that screen already shows the product, only
 * closes the screens that cover it.
 */
export const openProduct = (params: ProductDetailRouteParams): void => {
  const itsBag = findBagOf(params.id);
  if (itsBag) {
    closeScreen(itsBag);
    return;
  }
  openInTab((stack) => {
    const top = stack.routes[getTopIndex(stack)];
    const isOpen =
      top?.name === ERoute.PRODUCT_DETAIL && identityOf(top.params) === identityOf(params);
    return isOpen ? undefined : StackActions.push(ERoute.PRODUCT_DETAIL, params);
  });
};
