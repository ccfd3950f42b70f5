import { useNavigation } from '@react-navigation/native';
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

import { padSingleDigit } from '../../base/numbers';
import { useTranslation } from '../../i18n/useTranslation';
import { openBag } from '../../navigation/openBag';
import { ERoute } from '../../navigation/routes';
import { useCustomer } from '../../state/customer';
import { createStyles } from '../../ui/createStyles';
import { Header } from '../../ui/headers/Header';
import { styleVariables } from '../../ui/styleVariables';
import { appTestIDs } from '../../ui/testIDs';
import { useCart } from '../bag/cart';

const { $backgroundColorDefault, $backgroundColorInverted, $dividerColor } = styleVariables;

type HomeHeaderProps = {
  /** 0 for black on white, 1 for white on black. It is 1 while the hero is under the header. */
  animatedInverted: SharedValue<number>;
};

export const HomeHeader = ({ animatedInverted }: HomeHeaderProps) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { preferredGender } = useCustomer();
  const { cartCount } = useCart();

  const barStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      animatedInverted.get(),
      [0, 1],
      [$backgroundColorDefault, $backgroundColorInverted],
    ),
    borderBottomColor: interpolateColor(
      animatedInverted.get(),
      [0, 1],
      [$dividerColor, 'transparent'],
    ),
  }));

  const openSearch = () =>
    navigation.navigate(ERoute.SEARCH, {
      gender: preferredGender ?? undefined,
      sourceScreen: ERoute.HOME,
    });

  return (
    <Animated.View style={[styles.bar, barStyle]}>
      <Header
        transparent
        borderless
        changeStatusBarStyle={false}
        animatedInverted={animatedInverted}
        leftButton={{
          label: t('header.search'),
          onPress: openSearch,
          testID: appTestIDs.Home.searchButton,
        }}
        rightButton={{
          label: t('header.bag', { items: padSingleDigit(cartCount) }),
          onPress: () => openBag(),
          testID: appTestIDs.Home.bagButton,
        }}
      />
    </Animated.View>
  );
};

const styles = createStyles({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2, borderBottomWidth: 1 },
});
