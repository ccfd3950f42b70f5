import { useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';

import { announce } from './announce';
import { useOnScreenCheck } from './initialFocus';

type AnnouncementOptions = {
  /** The text is in a live region, which Android reads out by itself. iOS has no live regions. */
  isLiveRegion?: boolean;
  /** If this key is set, the text is read out again when the key changes, not when the text changes. */
  repeatKey?: number;
};

/** Makes phones read out a text when it appears and when it changes. Browsers have live regions for this. */
export const useAnnouncement = (
  text: string | null | undefined,
  { isLiveRegion = false, repeatKey }: AnnouncementOptions = {},
): void => {
  const isOnScreen = useOnScreenCheck();
  const say = useEffectEvent(() =>
    text && Platform.OS !== 'web'
      ? announce(text, { isOnScreen, isLiveRegion: isLiveRegion && Platform.OS === 'android' })
      : undefined,
  );
  const hasText = Boolean(text);
  const reason = repeatKey ?? text;
  useEffect(() => say(), [hasText, reason]);
};
