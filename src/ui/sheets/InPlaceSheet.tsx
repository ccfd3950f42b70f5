import { BottomSheet, type BottomSheetProps } from '@swmansion/react-native-bottom-sheet';
import { useRef } from 'react';
import { Pressable, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { useTranslation } from '../../i18n/useTranslation';
import { absoluteFill, createStyles } from '../createStyles';
import { timings } from '../timings';
import { useBackKey } from '../useBackKey';
import { useFocusTrap } from './useFocusTrap';

type InPlaceSheetProps = BottomSheetProps & { label?: string; close: () => void };

/**
 * A sheet inside its parent, with its own backdrop. Phones ignore `aria-modal`, so put the content behind the
 * sheet into `InertContent`.
 */
export function InPlaceSheet({ label, close, ...sheetProps }: InPlaceSheetProps) {
  const { t } = useTranslation();
  const isOpen = sheetProps.index > 0;
  const host = useRef<View>(null);
  useFocusTrap(host, isOpen, close);

  useBackKey(close, isOpen);

  return (
    <View
      ref={host}
      tabIndex={-1}
      role="dialog"
      aria-label={label}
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
