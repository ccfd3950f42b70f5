import type { ReactNode } from 'react';
import { type LayoutChangeEvent, Pressable, View } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

import type { Gender } from '../../../base/enums';
import { padSingleDigit } from '../../../base/numbers';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Header, type HeaderButton } from '../../../ui/headers/Header';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { GenderMenu } from '../GenderMenu';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

const { $unit, $dividerColor, $backgroundColorDefault } = styleVariables;
const HEADER_HEIGHT = $unit * 9;
const SUB_HEADER_HEIGHT = $unit * 8;

type ListingHeaderProps = {
  /** 0 if the header is hidden, 1 if it is shown. */
  animationHeaderVisible: SharedValue<number>;
  /** 0 if the row of departments is hidden, 1 if it is shown. */
  animationGenderVisible: SharedValue<number>;
  leftButton: HeaderButton;
  cartCount: number;
  onOpenBag: () => void;
  gender: Gender;
  genderLabel: string;
  onChangeGender: (gender: Gender) => void;
  onPressHeading: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
  /** The filters, shown below the departments. */
  children: ReactNode;
};

/** Covers the top of the products, and hides while the customer scrolls down. */
export function ListingHeader({
  animationHeaderVisible,
  animationGenderVisible,
  leftButton,
  cartCount,
  onOpenBag,
  gender,
  genderLabel,
  onChangeGender,
  onPressHeading,
  onLayout,
  children,
}: ListingHeaderProps) {
  const { t } = useTranslation();

  const blockStyle = useAnimatedStyle(() => {
    const shown = animationHeaderVisible.get();
    return { opacity: shown, transform: [{ translateY: (shown - 1) * HEADER_HEIGHT }] };
  });
  // The hidden header must not block touches on the products under it.
  const touchStyle = useAnimatedStyle(() => ({
    pointerEvents: animationHeaderVisible.get() > 0 ? 'auto' : 'none',
  }));
  const barStyle = useAnimatedStyle(() => ({
    borderColor: interpolateColor(
      animationGenderVisible.get(),
      [0, 1],
      [$dividerColor, $backgroundColorDefault],
    ),
  }));
  const headingStyle = useAnimatedStyle(() => {
    const shown = animationGenderVisible.get();
    return {
      opacity: interpolate(shown, [0, 0.5], [1, 0], 'clamp'),
      height: interpolate(shown, [0, 0.5], [HEADER_HEIGHT, 0], 'clamp'),
      // Otherwise screen readers would find the department twice.
      display: shown < 0.5 ? 'flex' : 'none',
    };
  });
  const departmentsStyle = useAnimatedStyle(() => {
    const shown = animationGenderVisible.get();
    return {
      opacity: shown,
      transform: [{ translateY: (shown - 1) * SUB_HEADER_HEIGHT * 2 }],
      pointerEvents: shown > 0 && animationHeaderVisible.get() > 0 ? 'auto' : 'none',
    };
  });
  const filtersStyle = useAnimatedStyle(() => {
    const shown = animationHeaderVisible.get();
    const moved = interpolate(
      shown + animationGenderVisible.get(),
      [0, 1, 1.8, 2],
      [SUB_HEADER_HEIGHT * 2, SUB_HEADER_HEIGHT + 1, SUB_HEADER_HEIGHT + 1, 0],
      'clamp',
    );
    return { opacity: shown, transform: [{ translateY: -moved }] };
  });

  return (
    <Animated.View accessible={false} onLayout={onLayout} style={[styles.block, blockStyle]}>
      <Animated.View style={[styles.bar, barStyle, touchStyle]}>
        <Header
          borderless
          leftButton={leftButton}
          rightButton={{
            label: t('header.bag', { items: padSingleDigit(cartCount) }),
            onPress: onOpenBag,
            testID: appTestIDs.Home.bagButton,
          }}
        >
          <AnimatedPressable
            accessibilityRole="button"
            accessibilityLabel={genderLabel}
            onPress={onPressHeading}
            style={[styles.heading, headingStyle]}
          >
            <View style={styles.underlined}>
              <Typography size="sm" uppercase>
                {genderLabel}
              </Typography>
            </View>
          </AnimatedPressable>
        </Header>
      </Animated.View>
      <Animated.View style={[styles.departments, departmentsStyle]}>
        <GenderMenu value={gender} onChange={onChangeGender} />
      </Animated.View>
      <Animated.View style={[styles.filters, filtersStyle, touchStyle]}>{children}</Animated.View>
    </Animated.View>
  );
}

const styles = createStyles({
  block: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  // The departments and the filters slide behind this bar.
  bar: { zIndex: 2, borderBottomWidth: 1 },
  heading: {
    paddingHorizontal: '$unit * 2',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  underlined: { borderBottomWidth: 0.75, borderColor: '$textColorPrimary' },
  departments: { width: '100%', zIndex: 1, backgroundColor: '$backgroundColorDefault' },
  filters: { width: '100%' },
});
