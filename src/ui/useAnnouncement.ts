import { useEffect } from 'react';
import { Platform } from 'react-native';

import { announce } from './announce';
import { useIsHere } from './entrance';

type AnnouncementOptions = {
  /** The text stands in a live region, which Android reads out by itself. iOS knows none. */
  isLiveRegion?: boolean;
  /** Each new one has the same text said again. */
  occasion?: number;
};

/** Has phones say a text when it appears and when it changes. Browsers have live regions for this. */
export const useAnnouncement = (
  text: string | null | undefined,
  { isLiveRegion = false, occasion }: AnnouncementOptions = {},
): void => {
  const isHere = useIsHere();
  useEffect(() => {
    if (!text || Platform.OS === 'web') return undefined;
    return announce(text, { isHere, isLiveRegion: isLiveRegion && Platform.OS === 'android' });
  }, [text, isHere, isLiveRegion, occasion]);
};
