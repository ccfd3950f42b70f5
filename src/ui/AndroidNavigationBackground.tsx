import { Platform, type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from './createStyles';
import { useDimensions } from './layout/useDimensions';

type AndroidNavigationBackgroundProps = {
  /** Lies over the bottom edge of the parent instead of taking up space in it. */
  absolute?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The background of the phone's own navigation bar or home indicator. */
export function AndroidNavigationBackground({
  absolute = false,
  style,
}: AndroidNavigationBackgroundProps) {
  const { mainNavBarHeight } = useDimensions();
  return (
    <View
      style={[styles.strip, { height: mainNavBarHeight }, absolute && styles.absolute, style]}
    />
  );
}

const styles = createStyles({
  strip: {
    width: '100%',
    backgroundColor:
      Platform.OS === 'android' ? '$backgroundColorAndroidNavigationOverlay' : 'transparent',
  },
  absolute: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
