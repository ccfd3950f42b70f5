import { type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from './createStyles';
import { Icon } from './Icon';
import { ESvg } from './icons/svgNames';
import { Touchable } from './Touchable';
import { Typography } from './Typography';

type SectionActionItemProps = {
  label: string;
  /** Without `onPress`, the row can't be pressed. */
  onPress?: () => void;
  icon?: ESvg;
  shouldShowIcon?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** A row that opens something, such as a setting. */
export function SectionActionItem({
  label,
  onPress,
  icon = ESvg.CHEVRON,
  shouldShowIcon = true,
  testID,
  style,
}: SectionActionItemProps) {
  return (
    <Touchable
      accessibilityLabel={label}
      disabled={!onPress}
      onPress={onPress}
      testID={testID}
      style={[styles.row, style]}
    >
      <View style={styles.line}>
        <Typography style={styles.label}>{label}</Typography>
        {shouldShowIcon ? <Icon svg={icon} size="sm" style={styles.icon} /> : null}
      </View>
    </Touchable>
  );
}

const styles = createStyles({
  row: { paddingVertical: '$unit * 3.2', borderBottomWidth: 1, borderColor: '$dividerColor' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '$unit * 2',
  },
  label: { flexShrink: 1, marginTop: '$unit / 2' },
  icon: { marginTop: '$unit / 2', marginLeft: '$unit' },
});
