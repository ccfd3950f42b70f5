import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

import { backKey } from '../platform/backKey';

/** While the enclosing screen is in front, Android's back key calls `act` instead of leaving the screen. */
export const useBackKey = (act: () => void, isActive = true): void => {
  const screen = useContext(NavigationContext);
  const handlePress = useEffectEvent(() => {
    if (screen?.isFocused() === false) return false;
    act();
    return true;
  });
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = backKey.addListener(() => handlePress());
    return () => subscription.remove();
  }, [isActive]);
};
