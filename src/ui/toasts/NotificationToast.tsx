import Animated from 'react-native-reanimated';

import { Position, Variant } from '../../base/toast';
import { Button } from '../Button';
import { createStyles } from '../createStyles';
import { LiveText } from '../LiveText';
import { type Toast, useToast } from './useToast';

export function NotificationToast(toast: Toast) {
  const { message, ctaTitle, testID, positionStyles, onHeightChange } = toast;
  const { variant = Variant.CONFIRMATION, position = Position.TOP } = toast;
  const { fade, pressButton } = useToast(toast);
  const isInfo = variant === Variant.INFO;
  return (
    <Animated.View
      testID={testID}
      onLayout={({ nativeEvent }) => {
        if (position === Position.TOP) onHeightChange(nativeEvent.layout.height);
      }}
      style={[styles.band, colours[variant], edges[position], positionStyles?.[position], fade]}
    >
      <LiveText
        role="alert"
        accessibilityLiveRegion="polite"
        size="md"
        style={[styles.message, isInfo ? styles.darkText : styles.lightText]}
      >
        {message}
      </LiveText>
      {ctaTitle ? (
        <Button
          title={ctaTitle}
          size="sm"
          variant={isInfo ? 'tertiary' : 'tertiaryInverted'}
          onPress={pressButton}
        />
      ) : null}
    </Animated.View>
  );
}

const styles = createStyles({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    minHeight: '$unit * 8',
    flexDirection: 'row',
    alignItems: 'center',
    zIndex: 5,
  },
  message: { flex: 1, paddingVertical: '$unit * 2', paddingHorizontal: '$containerPadding' },
  lightText: { color: '$textColorInverted' },
  darkText: { color: '$textColorPrimary' },
});

const colours = createStyles({
  [Variant.CONFIRMATION]: { backgroundColor: '$backgroundColorInverted' },
  [Variant.ERROR]: { backgroundColor: '$backgroundColorError' },
  [Variant.INFO]: { backgroundColor: '$backgroundColorContainer' },
});

const edges = createStyles({
  [Position.TOP]: { top: 0 },
  [Position.BOTTOM]: { bottom: 0 },
});
