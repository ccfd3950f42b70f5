import { StackRouter } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import { openOrderConfirmation } from './openOrderConfirmation';
import { ERoute } from './routes';

const routeNames = [
  ...[ERoute.TABS, ERoute.BAG_CHECKOUT],
  ...[ERoute.START_CHECKOUT, ERoute.START_CHECKOUT_MODAL],
];
const options = { routeNames, routeParamList: {}, routeGetIdList: {} };

test.each([
  ['from the bag', [ERoute.TABS, ERoute.BAG_CHECKOUT, ERoute.START_CHECKOUT]],
  ['from a toast over a product', [ERoute.TABS, ERoute.START_CHECKOUT_MODAL]],
  ['inside the bag’s own stack', [ERoute.TABS, ERoute.BAG_CHECKOUT]],
])('after an order %s, back does not lead to the checkout', (_, names) => {
  const router = StackRouter({});
  let state = router.getRehydratedState({ routes: names.map((name) => ({ name })) }, options);
  type Action = Parameters<typeof router.getStateForAction>[1];
  const dispatch = (action: Action | ((current: object) => Action)) => {
    const decided = typeof action === 'function' ? action(state) : action;
    const next = router.getStateForAction(state, decided, options);
    if (next) state = router.getRehydratedState(next, options);
  };
  Reflect.set(navigationRef, 'current', { dispatch, getRootState: () => state });

  openOrderConfirmation({ status: 'success' });
  expect(state).toMatchObject({
    routes: [
      { name: ERoute.TABS },
      {
        name: ERoute.BAG_CHECKOUT,
        params: { screen: ERoute.DRAFT_ORDER_CONFIRMATION, params: { status: 'success' } },
      },
    ],
  });
});
