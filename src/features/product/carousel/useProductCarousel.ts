/*
 * Tracks which product sits in the middle of a horizontal list and reports it at two speeds. The
 * scroll handler runs on the UI thread, moves the shared index at once and passes index changes
 * and positions on to the JS thread. There, followScroll stores the position and awaitRest
 * restarts a timer, so the page's product changes only once the list is still, or on Android also
 * at a press. Refs carry position, drag and timer between the handlers without a render.
 */
import { useEffect, useRef } from 'react';
import { type FlatList, type LayoutChangeEvent, Platform } from 'react-native';
import { type SharedValue, useAnimatedScrollHandler } from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useLatestRef } from '../../../base/useLatestRef';
import { useStableFunction } from '../../../base/useStableFunction';
import type { ProductSummary } from '../../../data/products/productSummary';
import { monitoring } from '../../../platform/monitoring';
import { timings } from '../../../ui/timings';
import { getCarouselLayout, getIndexAt, isNearEnd, toPreloadDistance } from './carouselLayout';
import { usePreloadedPictures } from './usePreloadedPictures';

export type CarouselInput = {
  products: readonly ProductSummary[];
  initialIndex: number;
  /**
   * The index of the product in the middle. It changes on the UI thread, so animations follow without a
   * render.
   */
  animatedCarouselIndex: SharedValue<number>;
  animatedScrollingCarousel: SharedValue<boolean>;
  /** True while the first picture of another product covers the gallery. */
  animatedImageOverlay: SharedValue<boolean>;
  onChangeProduct: (product: ProductSummary, index: number) => void;
  onCarouselIndexChange: () => void;
  /**
   * Called at most once per mount, when the last product comes to rest or a drag ends near the
   * end. It doesn't wait for pictures to load.
   */
  onAllImagesAreLoaded: () => void;
  onCarouselImageLoaded: (index: number) => void;
};

export const useProductCarousel = ({
  products,
  initialIndex,
  animatedCarouselIndex,
  animatedScrollingCarousel,
  animatedImageOverlay,
  onChangeProduct,
  onCarouselIndexChange,
  onAllImagesAreLoaded,
  onCarouselImageLoaded,
}: CarouselInput) => {
  const frame = useSafeAreaFrame();
  const layout = getCarouselLayout(frame.width);
  const { width, padding } = layout;
  const count = products.length;
  const listRef = useRef<FlatList<ProductSummary>>(null);
  const { multivariateMobileCarouselImagesPreloadNumber } = useFeatureFlag();
  const preloadNumber = toPreloadDistance(multivariateMobileCarouselImagesPreloadNumber);
  const preloadAround = usePreloadedPictures(products, preloadNumber);

  const scrollX = useRef(initialIndex * width);
  // Doubles as the drag flag: while it holds an index, awaitRest starts no timer, so a finger held
  // still doesn't count as the end of a scroll.
  const dragStart = useRef<number>(undefined);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isEndSeen = useRef(false);
  const loaded = useRef(new Set<number>());

  const indexNow = () => getIndexAt(scrollX.current, width);

  const reportEnd = () => {
    if (isEndSeen.current) return;
    isEndSeen.current = true;
    onAllImagesAreLoaded();
  };

  const rest = useLatestRef(() => {
    const index = indexNow();
    const product = products[index];
    // An empty list, or an index outside it, has no product to report.
    if (!product) return;
    if (index === count - 1) reportEnd();
    onChangeProduct(product, index);
  });

  /**
   * Waits for the end of a scroll. Phones and browsers don't always report the end, so a scroll counts as
   * ended after 100 ms without an event.
   */
  const awaitRest = () => {
    clearTimeout(restTimer.current);
    if (dragStart.current === undefined) {
      restTimer.current = setTimeout(() => rest.current(), timings.time100);
    }
  };
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const followScroll = (x: number) => {
    scrollX.current = x;
    awaitRest();
  };
  const changeIndex = (index: number) => {
    onCarouselIndexChange();
    if (preloadNumber > 0) preloadAround(index);
  };

  const handleAnimatedScroll = useAnimatedScrollHandler(({ contentOffset: { x } }) => {
    const index = getIndexAt(x, width);
    // Pulling past an edge can give an index outside the list. With 5 products only 0 to 4 pass,
    // so -1 or 5 is never stored here.
    if (index !== animatedCarouselIndex.get() && index >= 0 && index < count) {
      animatedImageOverlay.set(true);
      animatedCarouselIndex.set(index);
      scheduleOnRN(changeIndex, index);
    }
    // Sent for each event, even if the index is the same, because each one must push the timer
    // back.
    scheduleOnRN(followScroll, x);
  });

  // Stable functions: otherwise the whole carousel would render again each time it shows another product.
  return {
    layout,
    listRef,
    handleAnimatedScroll,
    handleBeginDrag: useStableFunction(() => {
      clearTimeout(restTimer.current);
      animatedScrollingCarousel.set(true);
      dragStart.current = indexNow();
    }),
    handleEndDrag: useStableFunction(() => {
      animatedScrollingCarousel.set(false);
      // The order matters: the start index is compared before it is cleared, and cleared before
      // awaitRest, which would otherwise start no timer.
      if (indexNow() === dragStart.current) animatedImageOverlay.set(false);
      dragStart.current = undefined;
      const contentWidth = count * width + padding * 2;
      if (isNearEnd({ x: scrollX.current, visibleWidth: frame.width, contentWidth })) reportEnd();
      awaitRest();
    }),
    handleLayout: useStableFunction((_event: LayoutChangeEvent) => {
      if (initialIndex > 0) {
        listRef.current?.scrollToOffset({ offset: initialIndex * width, animated: false });
      }
    }),
    handlePress: useStableFunction((index: number, product: ProductSummary) => {
      listRef.current?.scrollToOffset({ offset: index * width, animated: true });
      if (Platform.OS === 'android') onChangeProduct(product, index);
    }),
    handleLoadEnd: useStableFunction((index: number) => {
      // A set, so a picture that loads twice counts once: after loads of 0, 1 and 1 the size is 2.
      loaded.current.add(index);
      onCarouselImageLoaded(index);
      if (loaded.current.size === count) monitoring.addTiming('pdp_carousel_loaded');
    }),
  };
};
