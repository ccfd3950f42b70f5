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

/** What made the gallery take the whole screen, or give it back. */
export type ZoomGesture = 'tap' | 'double_tap' | 'pinch' | 'close';

const motion = { duration: timings.time200, easing: reanimatedEasings.linear };

export type GalleryInput = {
  images: readonly string[];
  /** 0 in the page, 1 in the full screen. */
  animatedFullScreenValue: SharedValue<number>;
  /** The carousel covers the gallery: its next product begins at the first picture. */
  animatedImageOverlay: SharedValue<boolean>;
  /** While the drawer is being dragged, or the page opens. */
  fullScreenDisabled: boolean;
  onChangeFullScreen: (isOn: boolean, gesture: ZoomGesture) => void;
};

/** Which picture is on show, how large, and whether it has the screen to itself. */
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

  /** See `galleryTrack`: a whole number for each picture at rest. */
  const position = useSharedValue(0);
  /** Where `position` is on its way to. */
  const target = useSharedValue(0);
  const zoom = useSharedValue<Zoom>(unzoomed);
  /** The picture that is enlarged keeps its size while the next one comes. */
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
    // A link may open another screen meanwhile.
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
