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
  /** Makes the heading and the content one button. */
  isWholeSectionSelectable?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}>;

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
  // Without `onPress`, the heading is plain text: screen readers wouldn't read a disabled button as a
  // heading.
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
        // Without a label, screen readers read the content of the section.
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
