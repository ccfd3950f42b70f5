import {
  CommonActions,
  findFocusedRoute,
  getActionFromState,
  type InitialState,
} from '@react-navigation/native';

import { getNestedField, toRecord } from '../../base/logs/unknownRecord';
import { openSheets } from '../../ui/sheets/openSheets';
import { navigationRef } from '../navigationRef';
import { openBag } from '../openBag';
import { openCheckoutStep } from '../openCheckoutStep';
import { openListing } from '../openListing';
import { openProduct } from '../openProduct';
import { dispatchTo } from '../openScreens';
import { ERoute } from '../routes';
import type { Linking } from './linking';

/** Opens a link in the running app, over the current screen. */
export const openLinkedState = (state: InitialState, config: Linking['config']): void => {
  const { name, params } = findFocusedRoute(state) ?? {};
  switch (name) {
    case ERoute.PRODUCT_DETAIL:
      openProduct({ ...params, id: String(toRecord(params).id) });
      return;
    case ERoute.PRODUCT_LISTING: {
      const open = navigationRef.getCurrentRoute();
      if (open?.name === name) {
        // Close all sheets, then apply the link's filters to the open listing instead of opening a new one.
        openSheets.forEach((close) => close());
        const nested = getNestedField(open.params, 'nested');
        navigationRef.dispatch(CommonActions.navigate(name, { ...params, nested }));
      } else {
        openListing({ ...params, nested: true });
      }
      return;
    }
    case ERoute.BAG:
      openBag();
      return;
    case ERoute.LOGIN_REGISTER:
      // If the login is already open, `merge` keeps its other parameters, such as the callback.
      navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true, merge: true }));
      return;
    case ERoute.START_CHECKOUT:
    case ERoute.DRAFT_ORDER_CHECKOUT_SCREEN:
      openCheckoutStep(ERoute.START_CHECKOUT, params);
      return;
    default: {
      const root = navigationRef.getRootState();
      const action = getActionFromState(state, config);
      if (action && root) dispatchTo(root, action);
    }
  }
};
