import { Pressable } from 'react-native';
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

import { padSingleDigit } from '../../base/numbers';
import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { Header } from '../../ui/headers/Header';
import { useDimensions } from '../../ui/layout/useDimensions';
import { inertProps } from '../../ui/inertProps';
import { styleVariables } from '../../ui/styleVariables';
import { appTestIDs } from '../../ui/testIDs';
import { useCart } from '../bag/cart';

const { $backgroundColorDefault } = styleVariables;

type ProductHeaderProps = {
  /** 0 while the drawer under it is closed, 1 while it is open. */
  animationValue: SharedValue<number>;
  animatedHiddenValue: SharedValue<number>;
  isDrawerOpen: boolean;
  /** The gallery has the screen to itself. */
  isCovered: boolean;
  /** Anywhere but on the buttons, while the drawer is open. */
  onPress: () => void;
  onBack: () => void;
  onOpenBag: () => void;
};

/** Lies clear over the picture, and gets a ground when the drawer comes up to it. */
export function ProductHeader({
  animationValue,
  animatedHiddenValue,
  isDrawerOpen,
  isCovered,
  onPress,
  onBack,
  onOpenBag,
}: ProductHeaderProps) {
  const { t } = useTranslation();
  const { cartCount } = useCart();
  const { headerAndStatusBarHeight } = useDimensions();
  const style = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      animationValue.get(),
      [0.6, 1],
      ['rgba(255, 255, 255, 0)', $backgroundColorDefault],
    ),
    opacity: 1 - animatedHiddenValue.get(),
    transform: [{ translateY: -headerAndStatusBarHeight * animatedHiddenValue.get() }],
  }));
  return (
    <Animated.View {...inertProps(isCovered)} style={[styles.header, style]}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        // Not disabled: screen readers would take the buttons in it for disabled, too.
        onPress={isDrawerOpen ? onPress : undefined}
        style={isDrawerOpen ? undefined : styles.clear}
      >
        <Header
          transparent
          borderless
          leftButton={{
            label: t('header.back'),
            onPress: onBack,
            testID: appTestIDs.PDP.backButton,
          }}
          rightButton={{
            label: t('header.bag', { items: padSingleDigit(cartCount) }),
            onPress: onOpenBag,
            testID: appTestIDs.PDP.shoppingBagLink,
          }}
        />
      </Pressable>
    </Animated.View>
  );
}

const styles = createStyles({
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  // The picture takes the touches around the buttons.
  clear: { pointerEvents: 'box-none' },
});
