/*
 * Shows a product's pictures in a stage that reacts to gestures, keys and screen readers, with a
 * close button that fades in for the full screen. The outer view reports its height to
 * `useGallery`, and the pictures are rendered only once there is a height to give them. The
 * gallery object from that hook is the shared state: the stage, the pictures and the indicator
 * read from it, and each kind of input ends in its methods. The first picture goes ahead of the
 * others, which wait until it has loaded or failed.
 */
import { type ReactNode, useRef, useState } from 'react';
import { type LayoutChangeEvent, Platform, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { ProductGalleryImage } from './ProductGalleryImage';
import { ProductGalleryIndicator } from './ProductGalleryIndicator';
import { type Gallery, type GalleryInput, useGallery } from './useGallery';
import { useGalleryGestures } from './useGalleryGestures';
import { useGalleryKeys } from './useGalleryKeys';

type ProductGalleryProps = GalleryInput & {
  /** The product's name. */
  label: string;
  /** Called with the source of the first picture once it has loaded or failed. */
  onFirstGalleryImageLoaded: (source: string) => void;
};

/** The product's pictures, one above the other. After the last one, the first one follows again. */
export function ProductGallery({
  label,
  onFirstGalleryImageLoaded,
  ...input
}: ProductGalleryProps) {
  const { t } = useTranslation();
  const { headerHeight, statusBarHeight } = useDimensions();
  const { images, animatedFullScreenValue } = input;
  const gallery = useGallery(input);
  // Holds the source and not just a flag: when the product changes and brings another first
  // picture, the comparison with `images[0]` fails and the other pictures wait again.
  const [loadedFirst, setLoadedFirst] = useState<string>();
  // The button fades along with the full screen value, so at 0.3 it has an opacity of 0.3. At 0 it
  // is also taken out of the layout, as opacity alone would leave it there unseen.
  const closeStyle = useAnimatedStyle(() => {
    const shown = animatedFullScreenValue.get();
    return { opacity: shown, display: shown > 0 ? 'flex' : 'none' };
  });

  // Measures the outer view, which is rendered even without pictures. If it waited for
  // `imageHeight` as the stage does, no height would ever be measured.
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    gallery.measure(nativeEvent.layout.height);

  return (
    <View
      // In full screen, the gallery covers the page like a dialog.
      role={gallery.isFullScreen ? 'dialog' : undefined}
      aria-modal={gallery.isFullScreen}
      onLayout={handleLayout}
      style={styles.gallery}
    >
      {gallery.imageHeight > 0 && images.length > 0 ? (
        <Stage gallery={gallery} label={label} animatedFullScreenValue={animatedFullScreenValue}>
          {images.map((src, index) => (
            <ProductGalleryImage
              key={index}
              gallery={gallery}
              index={index}
              src={src}
              isWanted={index === 0 || loadedFirst === images[0]}
              onLoadEnd={() => {
                // Each picture calls this, but only the first source may release the others and
                // inform the page.
                if (src !== images[0]) return;
                setLoadedFirst(src);
                onFirstGalleryImageLoaded(src);
              }}
            />
          ))}
        </Stage>
      ) : null}
      <Animated.View
        style={[styles.close, { top: statusBarHeight, height: headerHeight }, closeStyle]}
      >
        <Touchable
          onPress={() => gallery.changeFullScreen(false, 'close')}
          style={styles.closeButton}
        >
          <Typography size="sm" uppercase>
            {t('header.close')}
          </Typography>
        </Touchable>
      </Animated.View>
    </View>
  );
}

/**
 * The stage is a component of its own, so its hooks for gestures and keys run only while there are
 * pictures and a height.
 */
type StageProps = {
  gallery: Gallery;
  label: string;
  animatedFullScreenValue: SharedValue<number>;
  children: ReactNode;
};

/** iOS already offers these actions to screen readers, and would list them twice. */
const screenReaderActions =
  Platform.OS === 'android'
    ? [{ name: 'increment' }, { name: 'decrement' }, { name: 'activate' }]
    : undefined;

/** Handles gestures, keys and screen reader actions for the pictures. */
function Stage({ gallery, label, animatedFullScreenValue, children }: StageProps) {
  const { currentIndex, count, height } = gallery;
  const gesture = useGalleryGestures({ gallery, animatedFullScreenValue });
  // Reads the shared value inside the style, so the height can animate without rendering the
  // pictures again.
  const style = useAnimatedStyle(() => ({ height: height.get() }));

  // Shared with `useGalleryKeys`, which needs the view that can take the focus, hence the
  // `tabIndex` below.
  const view = useRef<View>(null);
  const next = () => gallery.step(1);
  const previous = () => gallery.step(-1);
  const close = () => gallery.changeFullScreen(false, 'close');
  useGalleryKeys(view, { next, previous, close });
  // Reported as a tap, since for a screen reader this action stands in for tapping the picture. It
  // works in both directions, whereas `close` only leaves the full screen.
  const turnFullScreen = () => gallery.changeFullScreen(!gallery.isFullScreen, 'tap');
  // The keys are the action names that arrive in `onAccessibilityAction`. A name without an entry
  // gives undefined, and the optional call then does nothing.
  const actions: Partial<Record<string, () => void>> = {
    increment: next,
    decrement: previous,
    activate: turnFullScreen,
  };

  // The index starts at 0 but is announced from 1: with five pictures, index 0 is read as "1 / 5"
  // and index 4 as "5 / 5".
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View
        ref={view}
        tabIndex={0}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        aria-valuemin={1}
        aria-valuemax={count}
        aria-valuenow={currentIndex + 1}
        // Without this text, iOS would read out a percentage.
        aria-valuetext={`${currentIndex + 1} / ${count}`}
        accessibilityActions={screenReaderActions}
        onAccessibilityAction={({ nativeEvent }) => actions[nativeEvent.actionName]?.()}
        onAccessibilityTap={turnFullScreen}
        testID={appTestIDs.PDP.gallerryImagesContainer}
        style={[styles.stage, style]}
      >
        {children}
        <ProductGalleryIndicator position={gallery.position} count={count} />
      </Animated.View>
    </GestureDetector>
  );
}

/**
 * The stage is positioned absolutely, so its animated height doesn't change the size of the outer
 * view, whose layout is what gets measured.
 */
const styles = createStyles({
  gallery: { flex: 1 },
  stage: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  // Touches pass through to the picture, where a tap closes the full screen, too.
  close: { position: 'absolute', left: 0, justifyContent: 'center', pointerEvents: 'none' },
  closeButton: { paddingHorizontal: '$containerPadding' },
});
