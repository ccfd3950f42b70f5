import { Platform } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { haptics } from '../../../platform/haptics';
import { findStep, toIndex } from './galleryTrack';
import type { Gallery } from './useGallery';
import { DOUBLE_TAP_ZOOM_SCALE, dragPicture, followPinch, normal, settleScale } from './zoom';

const TAP_SLOP = 5;
const DRAG_SLOP = 10;
const PINCH_RELEASE = 50;
/** The largest distance between the taps of a double tap, in points. */
const DOUBLE_TAP_REACH = 25;
/** In milliseconds. Kept short, because a single tap takes effect only after this time. */
const DOUBLE_TAP_DELAY = 250;

const HAPTIC_FEEDBACK_TYPE = Platform.OS === 'android' ? 'clockTick' : 'impactLight';
const vibrate = () => haptics.trigger(HAPTIC_FEEDBACK_TYPE);

type GesturesInput = { gallery: Gallery; animatedFullScreenValue: SharedValue<number> };

/**
 * Handles taps, drags and pinches on the pictures. The gestures run on the UI thread, because each chain of
 * calls begins with `Gesture`. Otherwise the Babel plugin of `react-native-worklets` would leave the callbacks
 * on the script thread.
 */
export const useGalleryGestures = ({ gallery, animatedFullScreenValue }: GesturesInput) => {
  const { frame, count, height, isFullScreen, position, target, zoom, zoomedIndex } = gallery;
  const { goTo, changeFullScreen } = gallery;

  const initial = useSharedValue({ x: 0, y: 0, position: 0 });
  const pinch = useSharedValue({ scale: 1, isFirst: true, isFullScreen: false });
  /** 1 during a pinch: the fingers then move the enlarged picture, but not the gallery. */
  const isPinching = useSharedValue(0);

  /** Makes the gestures enlarge the current picture instead of the previous one. */
  const beginZoom = () => {
    'worklet';
    const index = toIndex(target.get(), count);
    if (index === zoomedIndex.get()) return;
    zoomedIndex.set(index);
    zoom.set({ ...zoom.get(), ...normal });
  };

  // Check `fullScreenDisabled` here, not in `onEnd`, which runs only after the wait for a second tap.
  const tap = Gesture.Tap()
    .enabled(!gallery.fullScreenDisabled)
    .maxDistance(TAP_SLOP)
    .onEnd((_event, isCompleted) => {
      if (isCompleted) scheduleOnRN(changeFullScreen, !isFullScreen, 'tap');
    });

  const touchDown = useSharedValue({ x: 0, y: 0 });
  const doubleTap = Gesture.Tap()
    .enabled(!gallery.fullScreenDisabled)
    .numberOfTaps(2)
    .maxDistance(DOUBLE_TAP_REACH)
    .maxDelay(DOUBLE_TAP_DELAY)
    .onTouchesDown(({ changedTouches: [touch] }) => {
      if (touch) touchDown.set({ x: touch.x, y: touch.y });
    })
    // Any drag cancels the double tap, even a sideways one that `pan` ignores.
    .onTouchesMove(({ changedTouches: [touch] }, gesture) => {
      const { x, y } = touchDown.get();
      if (touch && Math.hypot(touch.x - x, touch.y - y) >= DRAG_SLOP) gesture.fail();
    })
    .onEnd((_event, isCompleted) => {
      if (!isCompleted) return;
      if (!isFullScreen) {
        scheduleOnRN(changeFullScreen, true, 'double_tap');
        return;
      }
      beginZoom();
      const middle = { focalX: frame.width / 2, focalY: frame.height / 2 };
      if (zoom.get().scale > 1) {
        zoom.set(withTiming({ ...normal, ...middle }));
      } else {
        zoom.set({ ...normal, ...middle });
        zoom.set(withTiming({ ...normal, ...middle, scale: DOUBLE_TAP_ZOOM_SCALE }));
      }
    });

  const pan = Gesture.Pan()
    .onStart(() => {
      beginZoom();
      const { x, y } = zoom.get();
      initial.set({ x, y, position: position.get() });
    })
    .onUpdate(({ translationX, translationY }) => {
      const start = initial.get();
      const wanted = { x: start.x + translationX, y: start.y + translationY };
      const size = { width: frame.width, height: height.get() };
      const { x, y, restY } = dragPicture(zoom.get(), wanted, size);
      zoom.set({ ...zoom.get(), x, y });
      if (isPinching.get() === 0 && count > 1) position.set(start.position - restY / size.height);
    })
    .onEnd(({ velocityY }, isCompleted) => {
      const mode = animatedFullScreenValue.get();
      if ((mode > 0 && mode < 1) || isPinching.get() !== 0 || count <= 1) return;
      const scrolled = position.get() - initial.get().position;
      const step = isCompleted ? findStep(scrolled, velocityY) : 0;
      if (step !== 0) zoom.set(withTiming({ ...zoom.get(), ...normal }));
      goTo(target.get() + step);
    });
  // Outside the full screen, only vertical drags move the gallery. A sideways drag goes back to the list.
  if (isFullScreen) pan.minDistance(DRAG_SLOP);
  else pan.activeOffsetY([-DRAG_SLOP, DRAG_SLOP]);

  const pinchGesture = Gesture.Pinch()
    .onStart(() => {
      beginZoom();
      pinch.set({ scale: zoom.get().scale, isFirst: true, isFullScreen });
    })
    .onUpdate(({ scale: spread, focalX, focalY, numberOfPointers }) => {
      isPinching.set(numberOfPointers > 0 ? 1 : 0);
      const begun = pinch.get();
      const scale = followPinch(begun.scale, spread, isFullScreen);
      const takesFocus = begun.isFirst && begun.scale <= 1;
      zoom.set({
        ...zoom.get(),
        scale: Math.max(1, scale),
        ...(takesFocus && { focalX, focalY }),
      });
      const opens = !isFullScreen && !begun.isFullScreen && scale > 1;
      const closes = begun.isFullScreen && scale < 1;
      pinch.set({
        ...begun,
        isFirst: false,
        isFullScreen: opens || (begun.isFullScreen && !closes),
      });
      if (opens || closes) scheduleOnRN(changeFullScreen, opens, 'pinch');
    })
    .onEnd(() => {
      isPinching.set(withTiming(0, { duration: PINCH_RELEASE }));
      const { scale } = zoom.get();
      if (scale <= 1 || scale !== settleScale(scale)) scheduleOnRN(vibrate);
      zoom.set(withTiming({ ...zoom.get(), scale: settleScale(scale) }));
      const begun = pinch.get();
      if (isFullScreen && begun.isFullScreen && begun.scale === 1 && scale === 1) {
        scheduleOnRN(changeFullScreen, false, 'pinch');
      }
    });

  // A drag or a pinch cancels the taps.
  return Gesture.Race(Gesture.Simultaneous(pan, pinchGesture), Gesture.Exclusive(doubleTap, tap));
};
