import { useEffect } from 'react';

import { timings } from '../ui/timings';
import { checkoutScreens } from './lateScreens';
import { ERoute } from './routes';

/**
 * After the bag comes the checkout: its module loads while the customer looks over the pieces, and not
 * before the bag has come to rest.
 */
export const useEarlyCheckout = (): void =>
  useEffect(() => {
    const preload = () => void checkoutScreens[ERoute.START_CHECKOUT].preload();
    const timer = setTimeout(preload, timings.time500);
    return () => clearTimeout(timer);
  }, []);
