import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { createStyles } from '../createStyles';
import { useInitialFocusButton } from '../initialFocus';
import { useDimensions } from '../layout/useDimensions';
import { Touchable } from '../Touchable';
import { Typography } from '../Typography';
import { FocusAwareStatusBar } from './FocusAwareStatusBar';
import { HeaderLabel } from './HeaderLabel';

export type HeaderButton = { label?: string; onPress?: () => void; testID?: string };

export type HeaderProps = {
  leftButton?: HeaderButton;
  rightButton?: HeaderButton;
  title?: string;
  /** Shown in the centre. */
  children?: ReactNode;
  inverted?: boolean;
  animatedInverted?: SharedValue<number>;
  transparent?: boolean;
  borderless?: boolean;
  changeStatusBarStyle?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The bar at the top of every screen, under the phone's status bar. */
export function Header({
  leftButton,
  rightButton,
  title,
  children,
  inverted = false,
  animatedInverted,
  transparent = false,
  borderless = false,
  changeStatusBarStyle = true,
  style,
}: HeaderProps) {
  const { headerAndStatusBarHeight, statusBarHeight } = useDimensions();
  const initialFocusButton = useInitialFocusButton();

  const renderButton = (button: HeaderButton | undefined, sideStyle: ViewStyle) =>
    button ? (
      <Touchable
        ref={initialFocusButton}
        accessibilityLabel={button.label}
        onPress={button.onPress}
        testID={button.testID}
        style={[styles.button, sideStyle]}
      >
        <HeaderLabel animatedInverted={animatedInverted}>{button.label}</HeaderLabel>
      </Touchable>
    ) : null;

  return (
    <View
      style={[
        styles.bar,
        { height: headerAndStatusBarHeight, paddingTop: statusBarHeight },
        inverted && styles.inverted,
        transparent && styles.transparent,
        borderless && styles.borderless,
        style,
      ]}
    >
      {changeStatusBarStyle ? (
        <FocusAwareStatusBar barStyle={inverted ? 'light-content' : 'dark-content'} />
      ) : null}
      <View style={[styles.side, leftButton && styles.sideWithButton]}>
        {renderButton(leftButton, styles.leftButton)}
      </View>
      {title ? (
        <Typography size="sm" uppercase accessibilityRole="header">
          {title}
        </Typography>
      ) : null}
      <View style={styles.centre}>{children}</View>
      <View style={[styles.side, styles.end, rightButton && styles.sideWithButton]}>
        {renderButton(rightButton, styles.rightButton)}
      </View>
    </View>
  );
}

const styles = createStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '$backgroundColorDefault',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  inverted: { backgroundColor: '$backgroundColorInverted' },
  transparent: { backgroundColor: 'transparent' },
  borderless: { borderBottomWidth: 0 },
  side: { flexGrow: 1, flexBasis: 0, height: '100%', alignItems: 'flex-start' },
  // A long title must neither overlap the buttons nor squeeze them until a word breaks.
  sideWithButton: { minWidth: '$unit * 17', flexShrink: 0 },
  end: { alignItems: 'flex-end' },
  centre: {
    flexShrink: 1,
    height: '100%',
    paddingHorizontal: '$unit * 1.5',
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: { height: '100%', paddingVertical: '$unit * 2', justifyContent: 'center' },
  leftButton: { paddingLeft: '$containerPadding', paddingRight: '$containerPadding + $unit' },
  rightButton: { paddingRight: '$containerPadding', paddingLeft: '$containerPadding + $unit' },
});
