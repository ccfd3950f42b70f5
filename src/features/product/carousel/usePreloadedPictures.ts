import { useEffect, useEffectEvent, useRef } from 'react';

import type { ProductSummary } from '../../../data/products/productSummary';
import { EImageVariant } from '../../../ui/images/imageVariants';
import { useImagePreloader } from '../../../ui/images/usePreloadImages';
import { getNextToPreload } from './carouselLayout';

/**
 * Preloads the large first pictures of up to `distance` products on each side of the shown one. The second
 * product's picture is always preloaded.
 */
export const usePreloadedPictures = (products: readonly ProductSummary[], distance: number) => {
  const preload = useImagePreloader();
  // The first product's picture is already on screen.
  const preloaded = useRef(new Set([0]));

  const preloadAround = (centre: number) => {
    const next = getNextToPreload(products.length, centre, distance, preloaded.current);
    next.forEach((index) => preloaded.current.add(index));
    const images = next.map((index) => products[index]?.images[0]);
    preload(images, EImageVariant.PRODUCT_DETAIL);
  };

  const begin = useEffectEvent(() => preloadAround(distance > 0 ? 0 : 1));
  useEffect(() => begin(), [products, distance]);

  return preloadAround;
};
