import { type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from '../createStyles';
import { Touchable } from '../Touchable';
import { Typography, type TypographySize } from '../Typography';

type RadioLook = {
  /** The label comes first, then the circle. */
  reverse?: boolean;
  /** Circle and label are at opposite ends of the row. */
  fullWidth?: boolean;
  labelSize?: TypographySize;
  hasBorder?: boolean;
  uppercase?: boolean;
};

export type RadioOption = RadioLook & {
  value: string;
  label?: string;
  disabled?: boolean;
  testID?: string;
  labelTestID?: string;
};

export type RadioProps = RadioOption & {
  checked?: boolean;
  /** Returns the press handler for a value. */
  onChange: (value: string) => () => void;
  style?: StyleProp<ViewStyle>;
};

export function Radio({
  value,
  label,
  checked = false,
  onChange,
  disabled = false,
  reverse = false,
  fullWidth = false,
  labelSize = 'sm',
  uppercase = false,
  hasBorder = false,
  testID,
  labelTestID,
  style,
}: RadioProps) {
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={checked}
      disabled={disabled}
      hitSlop={fullWidth ? undefined : OPTION_HIT_SLOP}
      onPress={onChange(value)}
      testID={testID}
      style={[hasBorder && styles.border, style]}
    >
      <View style={[styles.row, reverse && styles.reverse, fullWidth && styles.fullWidth]}>
        <View
          style={[styles.circle, checked && styles.checked, disabled && styles.disabledCircle]}
        />
        <Typography
          size={labelSize}
          uppercase={uppercase}
          testID={labelTestID}
          style={[styles.label, reverse && styles.labelFirst, disabled && styles.disabledLabel]}
        >
          {label}
        </Typography>
      </View>
    </Touchable>
  );
}

/** Extends the touch target of options that are side by side. */
const OPTION_HIT_SLOP = { top: 4 };

const styles = createStyles({
  border: { borderBottomWidth: 1, borderColor: '$dividerColor' },
  row: { height: '$unit * 8', flexDirection: 'row', alignItems: 'center' },
  reverse: { flexDirection: 'row-reverse', justifyContent: 'flex-end' },
  fullWidth: { justifyContent: 'space-between' },
  circle: {
    width: '$unit * 3',
    height: '$unit * 3',
    borderRadius: '$unit * 1.5',
    borderWidth: 1,
    borderColor: '$backgroundColorInverted',
  },
  checked: { backgroundColor: '$backgroundColorInverted' },
  disabledCircle: { borderColor: '$textColorDisabled' },
  label: { flexShrink: 1, marginLeft: '$unit', color: '$textColorPrimary' },
  labelFirst: { marginLeft: 0, marginRight: '$unit' },
  disabledLabel: { color: '$textColorDisabled' },
});
