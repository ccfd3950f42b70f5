import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../createStyles';
import { Touchable, type TouchableProps } from '../Touchable';
import { Typography } from '../Typography';
import { HIT_SLOP } from '../WebHitSlop';
import { CheckboxMark } from './CheckboxMark';

type CheckboxState = {
  /** Without `checked`, the box keeps its own state. */
  checked?: boolean;
  onChange?: (isChecked: boolean) => void;
  disabled?: boolean;
};

/**
 * A press toggles the box at once, without waiting for `checked`. When `checked` changes, the box follows it.
 */
const useCheckbox = ({ checked, onChange, disabled = false }: CheckboxState) => {
  const [isChecked, setIsChecked] = useState(checked ?? false);
  const [lastChecked, setLastChecked] = useState(checked);
  if (checked !== lastChecked) {
    setLastChecked(checked);
    if (checked !== undefined) {
      setIsChecked(checked);
    }
  }

  const handlePress = () => {
    if (!disabled) {
      setIsChecked(!isChecked);
      onChange?.(!isChecked);
    }
  };

  return { handlePress, isChecked };
};

export type CheckboxProps = CheckboxState & {
  label?: string;
  /** For a box without a visible label. */
  accessibilityLabel?: string;
  /** Marks the box as an error while it is unchecked. */
  invalid?: boolean;
  /** A text about the box elsewhere on the screen. Screen readers read it out after the box's name. */
  accessibilityDescription?: { id: string; text: string };
  uppercase?: boolean;
  size?: 'sm' | 'md';
  indicatorSize?: 'sm' | 'md';
  testID?: string;
  checkboxTestID?: string;
  hitSlop?: TouchableProps['hitSlop'];
  style?: StyleProp<ViewStyle>;
};

export function Checkbox({
  label,
  accessibilityLabel,
  checked,
  onChange,
  disabled = false,
  invalid = false,
  accessibilityDescription,
  uppercase = true,
  size = 'sm',
  indicatorSize = 'sm',
  testID,
  checkboxTestID,
  hitSlop = HIT_SLOP,
  style,
}: CheckboxProps) {
  const { handlePress, isChecked } = useCheckbox({ checked, onChange, disabled });
  const isInvalid = invalid && !isChecked;
  const { t } = useTranslation();
  const isLarge = indicatorSize === 'md';

  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel ?? label}
      accessibilityHint={
        accessibilityDescription?.text ?? (isInvalid ? t('error.requiredField') : undefined)
      }
      aria-describedby={accessibilityDescription?.id}
      aria-checked={isChecked}
      aria-invalid={isInvalid}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={handlePress}
      testID={testID}
      style={style}
    >
      <View testID={checkboxTestID} style={styles.row}>
        <CheckboxMark
          isChecked={isChecked}
          isLarge={isLarge}
          isInvalid={isInvalid}
          disabled={disabled}
          hasLargeLabel={size === 'md'}
        />
        {label === undefined ? null : (
          <Typography
            size={size}
            uppercase={uppercase}
            style={[
              styles.label,
              isLarge && styles.labelBesideLargeIndicator,
              isInvalid && styles.invalidLabel,
              disabled && styles.disabledLabel,
            ]}
          >
            {label}
          </Typography>
        )}
      </View>
    </Touchable>
  );
}

const styles = createStyles({
  row: { flexDirection: 'row' },
  label: { flexShrink: 1, marginLeft: '$unit', color: '$textColorPrimary' },
  labelBesideLargeIndicator: { marginLeft: '$unit * 2' },
  invalidLabel: { color: '$textColorError' },
  disabledLabel: { color: '$textColorDisabled' },
});
