import { useEffect, useEffectEvent } from 'react';

import { nativeEvents } from '../platform/nativeEvents';
import type { ENativeEvent } from './nativeEventNames';

/** Hears a native event for as long as the view is shown. */
export const useNativeEvent = (name: ENativeEvent, handler: (payload: unknown) => void): void => {
  const onEvent = useEffectEvent(handler);
  useEffect(() => {
    const subscription = nativeEvents.addListener(name, (payload) => onEvent(payload));
    return () => subscription.remove();
  }, [name]);
};
