import type { InitialState } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

import { withTimeout } from '../base/withTimeout';
import { useFeatureFlag } from '../base/settings/featureFlags';
import { flagsSettled } from '../base/settings/flagLoads';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { readStoredKeyWithTimeout } from '../base/storage/storedState';
import { useCustomer } from '../state/customer';
import { decideLaunch, type LaunchRoutes } from './launchRoute';
import { incomingLinks } from './links/incomingLinks';
import { getLinking, pathOfUrl, type Linking } from './links/linking';

export type Launch = Omit<LaunchRoutes, 'startLinkPolicy'> & {
  /** False when the navigator is built anew: what started the app has been dealt with by then. */
  isFirst: boolean;
  /** Where the steps of the checkout stand, as the flags of this start have it. */
  isCheckoutInRoot: boolean;
  linking: Linking;
  /** What the link that started the app asks for. */
  initialState: InitialState | undefined;
  /** The same, when the first questions come before. */
  deferredState: InitialState | undefined;
};

type Blockers = { forceUpdate: boolean; isMaintenanceActive: boolean };

/** Some phones never answer when no link started the app. */
const TIMEOUT = 1000;

const readStartLink = () =>
  withTimeout(
    Promise.resolve(getLinking().getInitialURL?.()).catch(() => null),
    TIMEOUT,
  );

/** Where the app begins; nothing until that is known, and nothing while an update is forced. */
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
      // Read in any case: whom the visit is owed to is recorded on the way.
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
      // They say where the checkout stands, which no later flags may change.
      flagsSettled(),
    ]).then(([splashVideoViewed, reducedMotion, link]) => {
      // A store that can't be read has most likely seen an earlier start.
      if (isWanted)
        begin(splashVideoViewed === undefined || splashVideoViewed === true, reducedMotion, link);
    });
    return () => {
      isWanted = false;
    };
  }, [canDecide]);

  return forceUpdate ? undefined : launch;
};
