import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import {
  type SharedValue,
  useAnimatedReaction,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { systemBars } from '../../../platform/systemBars';
import { reanimatedEasings, timings } from '../../../ui/timings';
import { useBackKey } from '../../../ui/useBackKey';
import { toIndex } from './galleryTrack';
import { normal, type Zoom, unzoomed } from './zoom';

/** The gesture that has opened or closed the full screen. */
export type ZoomGesture = 'tap' | 'double_tap' | 'pinch' | 'close';

const motion = { duration: timings.time200, easing: reanimatedEasings.linear };

export type GalleryInput = {
  images: readonly string[];
  /** 0 normally, 1 while the gallery is in full screen. */
  animatedFullScreenValue: SharedValue<number>;
  /**
   * True while a picture of the carousel covers the gallery. Meanwhile, the gallery returns to its first
   * picture.
   */
  animatedImageOverlay: SharedValue<boolean>;
  /** Set while the drawer is being dragged, and while the page opens. */
  fullScreenDisabled: boolean;
  onChangeFullScreen: (isOn: boolean, gesture: ZoomGesture) => void;
};

/** The state of the gallery: current picture, zoom and full screen. */
export const useGallery = ({
  images,
  animatedFullScreenValue,
  animatedImageOverlay,
  fullScreenDisabled,
  onChangeFullScreen,
}: GalleryInput) => {
  const frame = useSafeAreaFrame();
  const count = images.length;
  const [imageHeight, setImageHeight] = useState(0);
  const [isFullScreen, setIsFullScreen] = useState(false);
  const [currentIndex, setCurrentIndex] = useState(0);

  /**
   * The scroll position, counted in pictures: see `galleryTrack`. A whole number while the gallery is at
   * rest.
   */
  const position = useSharedValue(0);
  /** The value that `position` will have when the current animation ends. */
  const target = useSharedValue(0);
  const zoom = useSharedValue<Zoom>(unzoomed);
  /**
   * The index of the picture to which `zoom` applies. After a swipe, this is still the old picture, which
   * shrinks smoothly.
   */
  const zoomedIndex = useSharedValue(0);
  const height = useDerivedValue(
    () => imageHeight + (frame.height - imageHeight) * animatedFullScreenValue.get(),
  );

  const goTo = (next: number) => {
    'worklet';
    target.set(next);
    position.set(withTiming(next, motion));
    scheduleOnRN(setCurrentIndex, toIndex(next, count));
  };

  const changeFullScreen = (isOn: boolean, gesture: ZoomGesture) => {
    if (fullScreenDisabled || isOn === isFullScreen) return;
    setIsFullScreen(isOn);
    onChangeFullScreen(isOn, gesture);
    animatedFullScreenValue.set(withTiming(isOn ? 1 : 0, motion));
  };

  useAnimatedReaction(
    () => animatedImageOverlay.get(),
    (isCovered, wasCovered) => {
      if (!isCovered || isCovered === wasCovered) return;
      position.set(0);
      target.set(0);
      zoom.set(unzoomed);
      scheduleOnRN(setCurrentIndex, 0);
    },
  );
  useAnimatedReaction(
    () => animatedFullScreenValue.get() === 0,
    (isInPage, wasInPage) => {
      if (isInPage && wasInPage === false) zoom.set(withTiming({ ...zoom.get(), ...normal }));
    },
  );

  useBackKey(() => changeFullScreen(false, 'close'), isFullScreen);
  useFocusEffect(() => {
    if (!isFullScreen) return undefined;
    systemBars.setHidden(true);
    // Shows the system bars again, even if a link opens another screen over the full screen.
    return () => systemBars.setHidden(false);
  });

  return {
    frame,
    count,
    currentIndex,
    isFullScreen,
    fullScreenDisabled,
    imageHeight,
    measure: (measured: number) => {
      if (imageHeight === 0) setImageHeight(measured);
    },
    position,
    target,
    height,
    zoom,
    zoomedIndex,
    goTo,
    step: (pictures: 1 | -1) => {
      if (count > 1) goTo(target.get() + pictures);
    },
    changeFullScreen,
  };
};

export type Gallery = ReturnType<typeof useGallery>;
