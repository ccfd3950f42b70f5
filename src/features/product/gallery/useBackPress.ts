import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** While it is active, the phone's back button acts here instead of leaving the screen. */
export const useBackPress = (isActive: boolean, act: () => void): void => {
  const handlePress = useEffectEvent(act);
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      handlePress();
      return true;
    });
    return () => subscription.remove();
  }, [isActive]);
};
