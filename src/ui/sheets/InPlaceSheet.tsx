import { NavigationContext } from '@react-navigation/native';
import { BottomSheet, type BottomSheetProps } from '@swmansion/react-native-bottom-sheet';
import { useContext, useEffect, useRef } from 'react';
import { BackHandler, Pressable, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { useTranslation } from '../../i18n/useTranslation';
import { absoluteFill, createStyles } from '../createStyles';
import { timings } from '../timings';
import { useInPlaceFocus } from './useInPlaceFocus';

type InPlaceSheetProps = BottomSheetProps & { close: () => void };

/** A sheet inside its parent brings its own backdrop, and closes at Android's back key. */
export function InPlaceSheet({ close, ...sheetProps }: InPlaceSheetProps) {
  const { t } = useTranslation();
  const isOpen = sheetProps.index > 0;
  const host = useRef<View>(null);
  const screen = useContext(NavigationContext);
  useInPlaceFocus(host, isOpen, close);

  useEffect(() => {
    if (!isOpen) {
      return undefined;
    }
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      // The key means the screen that this sheet has opened, if there is one.
      if (screen?.isFocused() === false) return false;
      close();
      return true;
    });
    return () => subscription.remove();
  }, [close, isOpen, screen]);

  return (
    <View
      ref={host}
      tabIndex={-1}
      role="dialog"
      aria-modal={isOpen}
      aria-hidden={!isOpen}
      style={styles.host}
    >
      {isOpen ? (
        <Animated.View
          entering={FadeIn.duration(timings.time200)}
          exiting={FadeOut.duration(timings.time200)}
          style={styles.backdrop}
        >
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('header.close')}
            onPress={close}
            style={styles.target}
          />
        </Animated.View>
      ) : null}
      <BottomSheet {...sheetProps} />
    </View>
  );
}

const styles = createStyles({
  host: { ...absoluteFill, pointerEvents: 'box-none' },
  backdrop: { ...absoluteFill, backgroundColor: '$backgroundColorOverlay' },
  target: { flex: 1 },
});
