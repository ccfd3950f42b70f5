import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { Touchable } from '../Touchable';
import { Typography } from '../Typography';

export enum EActionItemVariant {
  STANDARD = 'standard',
  DENSE = 'dense',
}

/** An action or option as a caller puts it into a list. */
export type ActionItemRecord = {
  label: string;
  onPress?: () => void;
  /** The chosen option. */
  selected?: boolean;
  disabled?: boolean;
  testID?: string;
};

type ActionItemProps = ActionItemRecord & {
  variant?: EActionItemVariant;
  /** Keeps room for the mark of the chosen option. */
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
  // The gap between two rows belongs to them: a thumb that comes down there means one of both.
  standard: { paddingVertical: '$unit' },
  dense: { paddingVertical: '$unit * 1.5' },
  row: { flexDirection: 'row', backgroundColor: '$backgroundColorDefault' },
  mark: { marginRight: '$unit' },
  hidden: { opacity: 0 },
  label: { flexShrink: 1 },
  enabled: { color: '$textColorPrimary' },
  disabled: { color: '$textColorDisabled' },
});
