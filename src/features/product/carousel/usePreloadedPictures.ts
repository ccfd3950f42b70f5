import { useEffect, useEffectEvent, useRef } from 'react';

import type { ProductSummary } from '../../../data/products/productSummary';
import { Referer } from '../../../ui/images/imageAddress';
import { EImageVariant } from '../../../ui/images/imageVariants';
import { preloadImages } from '../../../ui/images/preloadImages';
import { useParametrizedImage } from '../../../ui/images/useParametrizedImage';
import { getNextToPreload } from './carouselLayout';

/**
 * Has the large first pictures of the products near the one on show before they are asked for, each
 * only once. Without a distance it is the second product's alone.
 */
export const usePreloadedPictures = (products: readonly ProductSummary[], distance: number) => {
  const { parametrizeImageSource } = useParametrizedImage();
  // The first product's is on show already.
  const preloaded = useRef(new Set([0]));

  const preloadAround = (centre: number) => {
    const next = getNextToPreload(products.length, centre, distance, preloaded.current);
    next.forEach((index) => preloaded.current.add(index));
    const sources = next.flatMap((index) => {
      const uri = parametrizeImageSource(products[index]?.images[0], EImageVariant.PRODUCT_DETAIL);
      return uri ? [{ uri, headers: { Referer } }] : [];
    });
    if (sources.length > 0) preloadImages(sources);
  };

  const begin = useEffectEvent(() => preloadAround(distance > 0 ? 0 : 1));
  useEffect(() => begin(), [products, distance]);

  return preloadAround;
};
