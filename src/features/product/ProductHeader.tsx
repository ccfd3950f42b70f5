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
import { inertProps } from '../../ui/inertProps';
import { useDimensions } from '../../ui/layout/useDimensions';
import { styleVariables } from '../../ui/styleVariables';
import { appTestIDs } from '../../ui/testIDs';
import { useCart } from '../bag/cart';

const { $backgroundColorDefault } = styleVariables;

type ProductHeaderProps = {
  /** 0 while the drawer is closed, 1 while it is open. */
  animationValue: SharedValue<number>;
  animatedHiddenValue: SharedValue<number>;
  isDrawerOpen: boolean;
  /** Set while the gallery is in full screen. */
  isCovered: boolean;
  /** Called for a press beside the header's buttons while the drawer is open. */
  onPress: () => void;
  onBack: () => void;
  onOpenBag: () => void;
};

/** The header is transparent over the picture, and gets a background when the open drawer reaches it. */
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
        // `disabled` can't be used here: screen readers would treat the buttons inside as disabled, too.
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
  // Lets touches beside the buttons reach the picture.
  clear: { pointerEvents: 'box-none' },
});
