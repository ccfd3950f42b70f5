import { StackActions } from '@react-navigation/native';

import { fieldAt } from '../base/logs/fields';
import { openInTab } from './openInTab';
import { closeScreen, findOpenScreen, getTopIndex } from './openScreens';
import type { ProductDetailRouteParams } from './routeParams';
import { ERoute } from './routes';

/** What a product screen shows: a related product that its carousel has landed on is another one. */
const identityOf = (params: unknown) =>
  `${fieldAt(params, 'id')}_${fieldAt(params, 'relatedProductIndex') || 0}`;

/** The product's own page lies beneath the bag that was opened from there. */
const findBagOf = (id: string) => {
  const bag = findOpenScreen(ERoute.BAG)?.at(-1);
  const params = bag?.stack.routes[bag.position]?.params;
  return fieldAt(params, 'previousPDPProductId') === id
    ? findOpenScreen(ERoute.BAG_CHECKOUT)
    : undefined;
};

/**
 * Opens a product over the place where the customer is; going back leads there. Each place opens a screen
 * of its own: a product that lies further down stays there, and so does what was opened since.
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
