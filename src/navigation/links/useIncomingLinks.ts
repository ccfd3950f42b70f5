import type { InitialState } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { navigationRef } from '../navigationRef';
import { findActiveTabStack } from '../openInTab';
import type { Launch } from '../useLaunch';
import { pathOfUrl } from './linking';
import { openLinkedState } from './openLinkedState';

/**
 * Opens links that arrive while the app is running. During the onboarding, the newest link waits. During
 * maintenance, links are dropped.
 */
export const useIncomingLinks = (
  { linking, deferredState }: Launch,
  { isReady, isMaintenanceActive }: { isReady: boolean; isMaintenanceActive: boolean },
): void => {
  const waiting = useRef<InitialState>(deferredState);

  const openWaiting = useEffectEvent(() => {
    const state = waiting.current;
    if (state && !isMaintenanceActive && findActiveTabStack()) {
      waiting.current = undefined;
      openLinkedState(state, linking.config);
    }
  });

  const follow = useEffectEvent((url: string) => {
    const path = pathOfUrl(url);
    // Parsed even if the link is dropped, because `getStateFromPath` also records its campaign.
    const state = path === undefined ? undefined : linking.getStateFromPath?.(path, linking.config);
    if (state && !isMaintenanceActive) {
      waiting.current = state;
      openWaiting();
    }
  });

  const { subscribe } = linking;
  useEffect(() => {
    if (!isReady) {
      return undefined;
    }
    const stops = [
      subscribe?.((url) => follow(url)),
      navigationRef.addListener('state', () => openWaiting()),
    ];
    return () => stops.forEach((stop) => stop?.());
  }, [isReady, subscribe]);
};
