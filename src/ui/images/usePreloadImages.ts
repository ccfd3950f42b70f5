import { useEffect, useEffectEvent } from 'react';

import { Referer } from './imageUrl';
import type { EImageVariant } from './imageVariants';
import { preloadImages } from './preloadImages';
import { useParametrizedImage } from './useParametrizedImage';

/** Returns a function that preloads product images in the size that `variant` needs. */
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

/** Preloads images that will soon be visible, while their rows are still being rendered. */
export const usePreloadImages = (
  images: readonly (string | undefined)[],
  variant: EImageVariant,
): void => {
  const preload = useImagePreloader();
  const load = useEffectEvent(() => preload(images, variant));
  const wanted = images.join();
  useEffect(() => load(), [wanted, variant]);
};
