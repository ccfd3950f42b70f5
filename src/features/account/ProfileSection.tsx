import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from '../../ui/createStyles';
import { Icon } from '../../ui/Icon';
import { ESvg } from '../../ui/icons/svgNames';
import { Touchable } from '../../ui/Touchable';
import { Typography } from '../../ui/Typography';

type ProfileSectionProps = PropsWithChildren<{
  label: string;
  onPress?: () => void;
  /** No divider under the heading. */
  borderLess?: boolean;
  /** Heading and content are one thing to press. */
  isWholeSectionSelectable?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}>;

/** A titled block of the profile. */
export function ProfileSection({
  label,
  onPress,
  borderLess,
  isWholeSectionSelectable,
  testID,
  style,
  children,
}: ProfileSectionProps) {
  const heading = (
    <View style={[styles.heading, !borderLess && styles.divider]}>
      <Typography
        size="md"
        bold
        uppercase
        accessibilityRole={onPress ? undefined : 'header'}
        style={styles.label}
      >
        {label}
      </Typography>
      {onPress ? <Icon svg={ESvg.CHEVRON} size="sm" /> : null}
    </View>
  );
  // Without a way on it is a title, which a disabled button would not be read as.
  if (!onPress) {
    return (
      <View style={style}>
        <View testID={testID}>{heading}</View>
        {children}
      </View>
    );
  }
  return (
    <View style={style}>
      <Touchable
        // All that stands in it is to be heard, such as the customer's points.
        accessibilityLabel={isWholeSectionSelectable ? undefined : label}
        hitSlop={HEADING_MARGIN}
        onPress={onPress}
        testID={testID}
      >
        {heading}
        {isWholeSectionSelectable ? children : null}
      </Touchable>
      {isWholeSectionSelectable ? null : children}
    </View>
  );
}

const HEADING_MARGIN = { top: 7 };

const styles = createStyles({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: '$unit * 2',
    paddingHorizontal: '$containerPadding',
  },
  divider: { borderBottomWidth: 1, borderColor: '$dividerColor' },
  label: { flexShrink: 1 },
});
