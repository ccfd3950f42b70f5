import { useEffect, useEffectEvent } from 'react';

/** The browser's back button comes as the Escape key to whatever lies over a screen. */
export const useBackPress = (isActive: boolean, act: () => void): void => {
  const handlePress = useEffectEvent(act);
  useEffect(() => {
    if (!isActive) return undefined;
    const listen = (event: KeyboardEvent) => {
      if (event.key === 'Escape') handlePress();
    };
    window.addEventListener('keydown', listen);
    return () => window.removeEventListener('keydown', listen);
  }, [isActive]);
};
