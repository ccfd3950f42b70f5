import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { Touchable } from '../Touchable';
import { Typography } from '../Typography';

export enum EActionItemVariant {
  STANDARD = 'standard',
  DENSE = 'dense',
}

/** An action or option of an `ActionList`. */
export type ActionItemRecord = {
  label: string;
  onPress?: () => void;
  selected?: boolean;
  disabled?: boolean;
  testID?: string;
};

type ActionItemProps = ActionItemRecord & {
  variant?: EActionItemVariant;
  /** Leaves space for the mark of the selected option. */
  selectable?: boolean;
};

const getTextStyleFor = (variant: EActionItemVariant) =>
  ({ size: variant === EActionItemVariant.STANDARD ? 'lg' : 'md', bold: true }) as const;

export function ActionItem({
  label,
  onPress,
  selected = false,
  disabled = false,
  testID = 'actionItem',
  variant = EActionItemVariant.STANDARD,
  selectable = true,
}: ActionItemProps) {
  const textStyle = getTextStyleFor(variant);
  const colour = disabled ? styles.disabled : styles.enabled;
  return (
    <Touchable
      accessibilityLabel={label}
      aria-checked={selected}
      aria-selected={selectable ? selected : undefined}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={variant === EActionItemVariant.STANDARD ? styles.standard : styles.dense}
    >
      <View testID={disabled ? 'actionItemDisabled' : undefined} style={styles.row}>
        {selectable ? (
          <Typography
            {...textStyle}
            aria-hidden
            testID={selected ? 'actionItemSelectorSelected' : 'actionItemSelectorUnselected'}
            style={[styles.mark, colour, !selected && styles.hidden]}
          >
            —
          </Typography>
        ) : null}
        <Typography
          {...textStyle}
          uppercase
          testID="actionItemLabel"
          style={[styles.label, colour]}
        >
          {label}
        </Typography>
      </View>
    </Touchable>
  );
}

const styles = createStyles({
  // Padding instead of a gap between the rows, so that a tap between two rows presses one of them.
  standard: { paddingVertical: '$unit' },
  dense: { paddingVertical: '$unit * 1.5' },
  row: { flexDirection: 'row', backgroundColor: '$backgroundColorDefault' },
  mark: { marginRight: '$unit' },
  hidden: { opacity: 0 },
  label: { flexShrink: 1 },
  enabled: { color: '$textColorPrimary' },
  disabled: { color: '$textColorDisabled' },
});
