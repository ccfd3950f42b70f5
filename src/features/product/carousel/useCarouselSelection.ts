import { useEffect, useRef } from 'react';
import type { SharedValue } from 'react-native-reanimated';

import { useLatestRef } from '../../../base/useLatestRef';
import type { ProductSummary } from '../../../data/products/productSummary';
import { monitoring } from '../../../platform/monitoring';
import { timings } from '../../../ui/timings';
import { useDerivedBoolean } from '../../../ui/useDerivedBoolean';

/** One stop of the carousel is reported several times within so many milliseconds. */
const BURST = 50;

type Selection = {
  products: readonly ProductSummary[];
  /** Whose pictures the gallery holds. */
  galleryId: string;
  /** Whose page this is. */
  shownId: string;
  animatedCarouselIndex: SharedValue<number>;
  animatedScrollingCarousel: SharedValue<boolean>;
  animatedImageOverlay: SharedValue<boolean>;
  /** Shows the product's pictures; the rest of the page stays where it is. */
  onSelectRelatedProduct: (product: ProductSummary, index: number) => void;
  /** The page moves on to the product. */
  triggerProductRefetch: (product: ProductSummary) => void;
  /** The page shows the picture that it was opened for. */
  onFirstProductFirstImageLoad: () => void;
};

/** Whether the gallery takes over from the carousel's own pictures in time. */
const useOverlayReport = (animatedImageOverlay: SharedValue<boolean>) => {
  const isUp = useDerivedBoolean(animatedImageOverlay);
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

/** From a stop of the carousel to the page of its product: first the pictures, then all the rest. */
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
    // These pictures are there already, and will not load again.
    if (String(product.id) === galleryId) {
      load.current(product);
      return;
    }
    clearTimeout(pendingLoad.current);
    pendingLoad.current = setTimeout(() => load.current(product), timings.time3000);
  });

  const findSeen = () => products[animatedCarouselIndex.get()];

  return {
    /** Whether this product is on show; the page may be behind. */
    isSeen: (productId: string): boolean => String(findSeen()?.id ?? shownId) === productId,
    /** Has the page follow at once, and returns whether it was behind: what is bought is what is seen. */
    catchUp: (): boolean => {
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
