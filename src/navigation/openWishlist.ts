import { StackActions } from '@react-navigation/native';

import { openInTab } from './openInTab';
import { getTopIndex } from './openScreens';
import { ERoute } from './routes';

/** Opens the wishlist over the current screen, so that back returns there. */
export const openWishlist = (): void =>
  openInTab((stack) =>
    stack.routes[getTopIndex(stack)]?.name === ERoute.WISHLIST_LANDING
      ? undefined
      : StackActions.push(ERoute.WISHLIST_LANDING),
  );
