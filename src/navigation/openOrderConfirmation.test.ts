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
])('after an order %s nothing leads back to the checkout', (_, names) => {
  const router = StackRouter({});
  const before = router.getRehydratedState({ routes: names.map((name) => ({ name })) }, options);
  let after: ReturnType<typeof router.getStateForAction> = null;
  const dispatch = (decide: (state: object) => Parameters<typeof router.getStateForAction>[1]) => {
    after = router.getStateForAction(before, decide(before), options);
  };
  Reflect.set(navigationRef, 'current', { dispatch });

  openOrderConfirmation({ status: 'success' });
  expect(after).toMatchObject({
    routes: [
      { name: ERoute.TABS },
      {
        name: ERoute.BAG_CHECKOUT,
        params: { screen: ERoute.DRAFT_ORDER_CONFIRMATION, params: { status: 'success' } },
      },
    ],
  });
});
