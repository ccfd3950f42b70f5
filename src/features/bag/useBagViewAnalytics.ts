/*
 * Sends the bag's count, total, currency, line ids and prices as a view event, and a second event
 * when checkout is pressed. `hasToldBraze` links the two: a view sets it, which silences Braze for
 * later views, and the checkout press clears it.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useConnection } from '../../base/useConnection';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../telemetry/engagement/brazeNames';
import { useCart } from './cart';
import { priceOf, withoutNulls } from './lineItems';

/** Reports the bag to analytics when it appears or changes, but to Braze only once before each checkout. */
export const useBagViewAnalytics = () => {
  const { cart, cartCount } = useCart();
  const { sendBrazeEvent } = useBraze();
  const isFocused = useIsFocused();
  // Only a known loss of connection counts, so going from unknown to online doesn't cause another
  // report.
  const isOffline = useConnection() === false;
  const hasToldBraze = useRef(false);

  // An effect event reads the latest bag and count without being a dependency, so a new count
  // alone doesn't trigger a report.
  const report = useEffectEvent(() => {
    // Nothing is reported before the bag has loaded; its arrival runs the effect again.
    if (!cart) return;
    const items = withoutNulls(cart.items);
    const ids = items.map(({ id }) => id).join(',');
    const prices = items.map(priceOf);
    const { total, currency } = cart;
    void logAppEvent(EventType.ShoppingCartViewed, {
      count: cartCount,
      total,
      lineIds: ids,
      prices: prices.join(','),
      currency,
    });
    if (hasToldBraze.current) return;
    hasToldBraze.current = true;
    sendBrazeEvent({
      name: BrazeEventName.shoppingCartViewed,
      properties: {
        [BrazePropertyKeys.Quantity]: cartCount,
        [BrazePropertyKeys.CartValue]: total,
        [BrazePropertyKeys.ProductsInCart]: ids,
        [BrazePropertyKeys.CartItemValues]: prices.join('|'),
        [BrazePropertyKeys.Currency]: currency,
      },
    });
  });
  useEffect(() => {
    if (isFocused) report();
  }, [isFocused, isOffline, cart]);

  return {
    reportCheckout: () => {
      void logAppEvent(EventType.CartCheckoutClicked, {
        count: cartCount,
        total: cart?.total,
        currency: cart?.currency,
      });
      hasToldBraze.current = false;
    },
  };
};
