import { useEffect, useEffectEvent, useState } from 'react';

import { network } from '../platform/network';

/** Whether the phone is online. Undefined until that is known. */
export const useConnection = (): boolean | undefined => {
  const [isConnected, setIsConnected] = useState<boolean>();
  useEffect(() => {
    let isFirst = true;
    const subscription = network.subscribe((state) => {
      isFirst = false;
      setIsConnected(state.isConnected);
    });
    void network.state().then((state) => {
      if (isFirst) setIsConnected(state.isConnected);
    });
    return () => {
      isFirst = false;
      subscription.remove();
    };
  }, []);
  return isConnected;
};

/** Calls `act` as soon as the phone is known to be online, and each time the connection returns. */
export const useWhenConnected = (isConnected: boolean | undefined, act: () => void): void => {
  const handleConnection = useEffectEvent(act);
  useEffect(() => {
    if (isConnected) handleConnection();
  }, [isConnected]);
};
