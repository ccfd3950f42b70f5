import { useRef, useState } from 'react';

import { useLoadTime } from '../../telemetry/useLoadTime';

/** How many products of the carousel are visible when the page opens. */
const FIRST_PICTURES = 7;

/**
 * Reports the screen's load time, once the first picture and the visible part of the carousel have loaded.
 */
export const useScreenLoadTime = (isLoading: boolean) => {
  const loaded = useRef(new Set<number>());
  const [isCarouselLoaded, setIsCarouselLoaded] = useState(false);
  const [isPictureLoaded, setIsPictureLoaded] = useState(false);
  useLoadTime('screen_load_time', isLoading || !isCarouselLoaded || !isPictureLoaded);

  return {
    onCarouselImageLoaded: (index: number) => {
      if (index >= FIRST_PICTURES) return;
      loaded.current.add(index);
      if (loaded.current.size === FIRST_PICTURES) setIsCarouselLoaded(true);
    },
    onPDPFirstImageLoad: () => setIsPictureLoaded(true),
  };
};
