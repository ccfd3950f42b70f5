import { useRef, useState } from 'react';

import { useLoadTime } from '../../telemetry/useLoadTime';

/** The products of the carousel that stand on the screen when the page opens. */
const FIRST_PICTURES = 7;

/** Reports once when all that the customer sees first is there. */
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
