import { useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';

import { announce } from './announce';
import { useIsOnScreen } from './initialFocus';

type AnnouncementOptions = {
  /** The text stands in a live region, which Android reads out by itself. iOS knows none. */
  isLiveRegion?: boolean;
  /** With it, a text is said when it appears and at each new occasion, but not when it merely changes. */
  repeatKey?: number;
};

/** Has phones say a text when it appears and when it changes. Browsers have live regions for this. */
export const useAnnouncement = (
  text: string | null | undefined,
  { isLiveRegion = false, repeatKey }: AnnouncementOptions = {},
): void => {
  const isOnScreen = useIsOnScreen();
  const say = useEffectEvent(() =>
    text && Platform.OS !== 'web'
      ? announce(text, { isOnScreen, isLiveRegion: isLiveRegion && Platform.OS === 'android' })
      : undefined,
  );
  const hasText = Boolean(text);
  const reason = repeatKey ?? text;
  useEffect(() => say(), [hasText, reason]);
};
