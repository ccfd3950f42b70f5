import { useEffect, useEffectEvent, useState } from 'react';

import { network } from '../platform/network';

/** Whether the phone is connected; undefined until it has said so. */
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

/** Acts when the phone turns out to be connected, and each time that the connection has come back. */
export const useWhenConnected = (isConnected: boolean | undefined, act: () => void): void => {
  const handleConnection = useEffectEvent(act);
  useEffect(() => {
    if (isConnected) handleConnection();
  }, [isConnected]);
};
