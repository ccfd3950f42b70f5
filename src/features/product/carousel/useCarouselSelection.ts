import { useEffect, useRef } from 'react';
import type { SharedValue } from 'react-native-reanimated';

import { useLatestRef } from '../../../base/useLatestRef';
import type { ProductSummary } from '../../../data/products/productSummary';
import { monitoring } from '../../../platform/monitoring';
import { timings } from '../../../ui/timings';
import { useUIThreadBoolean } from '../../../ui/useUIThreadBoolean';

/**
 * In milliseconds. The carousel reports each stop several times within this time, and only the last report
 * counts.
 */
const BURST = 50;

type Selection = {
  products: readonly ProductSummary[];
  /** The product whose pictures the gallery shows. */
  galleryId: string;
  /** The product whose details the page shows. */
  shownId: string;
  animatedCarouselIndex: SharedValue<number>;
  animatedScrollingCarousel: SharedValue<boolean>;
  animatedImageOverlay: SharedValue<boolean>;
  /** Shows the pictures of the product. The rest of the page doesn't change yet. */
  onSelectRelatedProduct: (product: ProductSummary, index: number) => void;
  /** Makes the rest of the page show the product, too. */
  triggerProductRefetch: (product: ProductSummary) => void;
  /** Called when the first picture of the opened product has loaded. */
  onFirstProductFirstImageLoad: () => void;
};

/** Reports whether the gallery replaces the carousel's picture within three seconds. */
const useOverlayReport = (animatedImageOverlay: SharedValue<boolean>) => {
  const isUp = useUIThreadBoolean(animatedImageOverlay);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const report = (isSuccess: boolean) =>
    monitoring.addAction('Native Pdp Image Overlay Transition Recorded', {
      native_overlay_transition_success: isSuccess,
    });
  useEffect(() => {
    if (isUp) timer.current = setTimeout(() => report(false), timings.time3000);
    else report(true);
    return () => clearTimeout(timer.current);
  }, [isUp]);
  return { cancelReport: () => clearTimeout(timer.current) };
};

/**
 * When the carousel stops at a product, shows its pictures first. The rest of its page follows once the first
 * picture has loaded, or after three seconds.
 */
export const useCarouselSelection = ({
  products,
  galleryId,
  shownId,
  animatedCarouselIndex,
  animatedScrollingCarousel,
  animatedImageOverlay,
  onSelectRelatedProduct,
  triggerProductRefetch,
  onFirstProductFirstImageLoad,
}: Selection) => {
  const { cancelReport } = useOverlayReport(animatedImageOverlay);
  const burst = useRef<ReturnType<typeof setTimeout>>(undefined);
  const pendingLoad = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(
    () => () => {
      clearTimeout(burst.current);
      clearTimeout(pendingLoad.current);
    },
    [],
  );

  const load = useLatestRef((product: ProductSummary) => {
    clearTimeout(pendingLoad.current);
    animatedImageOverlay.set(false);
    triggerProductRefetch(product);
  });
  const select = useLatestRef((product: ProductSummary, index: number) => {
    onSelectRelatedProduct(product, index);
    // The gallery already shows these pictures, so no event will report that they have loaded.
    if (String(product.id) === galleryId) {
      load.current(product);
      return;
    }
    clearTimeout(pendingLoad.current);
    pendingLoad.current = setTimeout(() => load.current(product), timings.time3000);
  });

  const findSeen = () => products[animatedCarouselIndex.get()];

  return {
    /** Whether the carousel shows this product. The rest of the page may still show another one. */
    isShownInCarousel: (productId: string): boolean =>
      String(findSeen()?.id ?? shownId) === productId,
    /** Makes the page show the carousel's product at once. Returns whether the page had to change. */
    showCarouselProduct: (): boolean => {
      const product = findSeen();
      if (!product || String(product.id) === shownId) return false;
      clearTimeout(burst.current);
      onSelectRelatedProduct(product, animatedCarouselIndex.get());
      load.current(product);
      return true;
    },
    handleCarouselIndexChange: cancelReport,
    handleChangeProduct: (product: ProductSummary, index: number) => {
      clearTimeout(burst.current);
      burst.current = setTimeout(() => select.current(product, index), BURST);
    },
    handleFirstGalleryImageLoaded: (source: string) => {
      if (animatedScrollingCarousel.get()) return;
      if (!animatedImageOverlay.get()) {
        onFirstProductFirstImageLoad();
        return;
      }
      const product = findSeen();
      if (!product || product.images[0] !== source) return;
      monitoring.addTiming('pdp_first_image_loaded');
      load.current(product);
    },
  };
};
