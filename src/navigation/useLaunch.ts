import type { InitialState } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

import { useFeatureFlag } from '../base/settings/featureFlags';
import { waitForFlags } from '../base/settings/flagLoads';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { readStoredKeyWithTimeout } from '../base/storage/storedState';
import { withTimeout } from '../base/withTimeout';
import { useCustomer } from '../state/customer';
import { decideLaunch, type LaunchRoutes } from './launchRoute';
import { incomingLinks } from './links/incomingLinks';
import { getLinking, pathOfUrl, type Linking } from './links/linking';

export type Launch = Omit<LaunchRoutes, 'startLinkPolicy'> & {
  /** False if the update alert had replaced the navigator. The start link or push isn't opened again. */
  isFirst: boolean;
  /** Whether the root stack contains the steps of the checkout, by the flags of this start. */
  isCheckoutInRoot: boolean;
  linking: Linking;
  /** The navigation state for the link that started the app. */
  initialState: InitialState | undefined;
  /** Set instead of `initialState` if the link has to wait until the onboarding has ended. */
  deferredState: InitialState | undefined;
};

type Blockers = { forceUpdate: boolean; isMaintenanceActive: boolean };

/** In milliseconds. Some phones never answer the request for the start link if there is none. */
const TIMEOUT = 1000;

const readStartLink = () =>
  withTimeout(
    Promise.resolve(getLinking().getInitialURL?.()).catch(() => null),
    TIMEOUT,
  );

/** Decides where the app begins. `undefined` until that is known, and while an update is forced. */
export const useLaunch = ({ forceUpdate, isMaintenanceActive }: Blockers): Launch | undefined => {
  const { preferredGender, preferredGenderHydrated } = useCustomer();
  const { isMobileRootCheckoutNavigatorEnabled: isCheckoutInRoot } = useFeatureFlag();
  const [launch, setLaunch] = useState<Launch>();
  const [isFirst, setIsFirst] = useState(true);
  if (forceUpdate && launch) {
    setLaunch(undefined);
    setIsFirst(false);
  }

  const begin = useEffectEvent(
    (splashVideoViewed: boolean, reducedMotion: boolean, startLink: string | null | undefined) => {
      const { startLinkPolicy, ...routes } = decideLaunch({
        splashVideoViewed,
        reducedMotion,
        preferredGender,
        isMaintenanceActive,
      });
      const linking = getLinking(isCheckoutInRoot);
      const link = incomingLinks.take() ?? startLink;
      const path = link && isFirst ? pathOfUrl(link) : undefined;
      // Parsed even if the link can't open, because `getStateFromPath` also records its campaign.
      const state =
        path === undefined ? undefined : linking.getStateFromPath?.(path, linking.config);
      setLaunch({
        ...routes,
        isFirst,
        isCheckoutInRoot,
        linking,
        initialState: startLinkPolicy === 'open' ? state : undefined,
        deferredState: startLinkPolicy === 'wait' ? state : undefined,
      });
    },
  );

  const canDecide = !forceUpdate && !launch && preferredGenderHydrated;
  useEffect(() => {
    if (!canDecide) {
      return;
    }
    let isWanted = true;
    void Promise.all([
      readStoredKeyWithTimeout(ELocalStorageKey.SPLASH_VIDEO_VIEWED),
      AccessibilityInfo.isReduceMotionEnabled().catch(() => false),
      readStartLink(),
      // The flags decide which stack contains the checkout. Flags that arrive later can't change that.
      waitForFlags(),
    ]).then(([splashVideoViewed, reducedMotion, link]) => {
      // If the store can't be read, the app skips the splash video.
      if (isWanted)
        begin(splashVideoViewed === undefined || splashVideoViewed === true, reducedMotion, link);
    });
    return () => {
      isWanted = false;
    };
  }, [canDecide]);

  return forceUpdate ? undefined : launch;
};
