import { useEffect, useEffectEvent } from 'react';

import { nativeEvents } from '../platform/nativeEvents';
import type { ENativeEvent } from './nativeEventNames';

/** Listens to a native event while the component is mounted. */
export const useNativeEvent = (name: ENativeEvent, handler: (payload: unknown) => void): void => {
  const onEvent = useEffectEvent(handler);
  useEffect(() => {
    const subscription = nativeEvents.addListener(name, (payload) => onEvent(payload));
    return () => subscription.remove();
  }, [name]);
};
