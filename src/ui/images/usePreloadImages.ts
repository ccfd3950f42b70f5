import { useEffect, useEffectEvent } from 'react';

import { Referer } from './imageUrl';
import type { EImageVariant } from './imageVariants';
import { preloadImages } from './preloadImages';
import { useParametrizedImage } from './useParametrizedImage';

/** Asks for catalogue pictures in the size of their place. */
export const useImagePreloader = () => {
  const { parametrizeImageSource } = useParametrizedImage();
  return (images: readonly (string | undefined)[], variant: EImageVariant) =>
    preloadImages(
      images.flatMap((image) => {
        const uri = parametrizeImageSource(image, variant);
        return uri ? [{ uri, headers: { Referer } }] : [];
      }),
    );
};

/** Asks for pictures that come into sight while the rows around them are still to be drawn. */
export const usePreloadImages = (
  images: readonly (string | undefined)[],
  variant: EImageVariant,
): void => {
  const preload = useImagePreloader();
  const load = useEffectEvent(() => preload(images, variant));
  const wanted = images.join();
  useEffect(() => load(), [wanted, variant]);
};
