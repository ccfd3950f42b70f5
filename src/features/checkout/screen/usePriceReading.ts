import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { timings } from '../../../ui/timings';
import { useCheckout } from '../draftOrder';
import { useAppState } from './useAppState';

/** Whether the customer still reads a new price. It is read once it has been in sight for a second. */
export const usePriceReading = (isCovered: boolean): boolean => {
  const { unreadPrice, setPriceRead } = useCheckout();
  const isFocused = useIsFocused();
  const appState = useAppState();
  const isInSight = isFocused && !isCovered && appState !== 'background';

  useEffect(() => {
    if (!isInSight || unreadPrice === undefined) return undefined;
    const timer = setTimeout(setPriceRead, timings.time1000, unreadPrice);
    return () => clearTimeout(timer);
  }, [isInSight, unreadPrice, setPriceRead]);

  return unreadPrice !== undefined;
};
