/*
 * Draws the bar with the buttons for removing and moving the selected pieces. One shared value
 * between 0 and 1 drives its animation: the effect sends it towards the target for `visible`, and
 * the animated style turns it into opacity and offset. The bar stays mounted while hidden so that
 * it can also slide out, and in that state it takes no touches and is hidden from screen readers.
 */
import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { padSingleDigit } from '../../../base/numbers';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { reanimatedEasings, timings } from '../../../ui/timings';
import { BarButton } from './BarButton';

/**
 * The number serves twice: it appears in the button's title, and 0 disables the button.
 */
type BarAction = { numberItems: number; onPress: () => void };

type WishlistFooterProps = {
  visible: boolean;
  removeFromWishlist: BarAction;
  /**
   * Its number can be lower than the one for removal: of 3 selected pieces with 1 sold out, 3 can
   * be removed but only 2 moved.
   */
  moveToCart: BarAction;
};

/**
 * Also the distance of the slide, so the hidden bar sits exactly its own height lower.
 */
const FIXED_BAR_HEIGHT = styleVariables.$unit * 8;
const ANIMATION_CONFIG = { duration: timings.time200, easing: reanimatedEasings.easeOut };

/** The buttons for the selected pieces. While the customer edits the wishlist, they replace the tab bar. */
export function WishlistFooter({ visible, removeFromWishlist, moveToCart }: WishlistFooterProps) {
  const { t } = useTranslation();
  // Starts at 0 whatever `visible` is, so a bar that is mounted visible slides in, too.
  const shown = useSharedValue(0);
  useEffect(() => {
    shown.set(withTiming(visible ? 1 : 0, ANIMATION_CONFIG));
  }, [shown, visible]);
  // At 0.25, the bar has a quarter of its opacity and is still three quarters of its height too
  // low.
  const slide = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: FIXED_BAR_HEIGHT * (1 - shown.get()) }],
  }));

  const ids = appTestIDs.Wishlist;
  // Zero gives an empty text instead of a digit, so the title of a disabled button carries no
  // number.
  const count = ({ numberItems }: BarAction) =>
    numberItems > 0 ? padSingleDigit(numberItems) : '';
  return (
    <Animated.View
      aria-hidden={!visible}
      pointerEvents={visible ? 'auto' : 'none'}
      style={[styles.bar, slide]}
    >
      <BarButton
        title={t('wishlist.removeTitle', { items: count(removeFromWishlist) })}
        disabled={removeFromWishlist.numberItems === 0}
        onPress={removeFromWishlist.onPress}
        testID={ids.removeButton}
      />
      <BarButton
        title={t('wishlist.moveToBagTitle', { items: count(moveToCart) })}
        disabled={moveToCart.numberItems === 0}
        onPress={moveToCart.onPress}
        testID={ids.moveToBagButton}
      />
    </Animated.View>
  );
}

const styles = createStyles({
  bar: {
    height: FIXED_BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderColor: '$dividerColor',
    backgroundColor: '$backgroundColorDefault',
  },
});
