import { useState } from 'react';
import { type Insets, type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from './createStyles';
import { Touchable } from './Touchable';
import { Typography, type TypographySize } from './Typography';

export type MenuItem<Value extends string | number = string> = {
  title: string;
  value: Value;
  /** Shown before the title, such as "03". */
  count?: string;
  testID?: string;
  isHidden?: boolean;
  isDisabled?: boolean;
  hitSlop?: number | Insets;
};

type MenuProps<Value extends string | number = string> = {
  items?: readonly MenuItem<Value>[];
  value?: Value;
  onPressItem?: (value: Value) => void;
  size?: TypographySize;
  vertical?: boolean;
  border?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** How far a tab's touch target extends: to all sides in a column, only upwards in a row. */
const COLUMN_HIT_SLOP = 16;
const ROW_HIT_SLOP = { top: 4 };

const isGiven = (value: string | number | undefined) => value !== undefined && value !== '';

/** Text tabs that switch between the parts of one screen. */
export function Menu<Value extends string | number = string>({
  items = [],
  value,
  onPressItem,
  size = 'sm',
  vertical = false,
  border = true,
  style,
}: MenuProps<Value>) {
  const [selected, setSelected] = useState(isGiven(value) ? value : items[0]?.value);
  const [lastValue, setLastValue] = useState(value);
  if (value !== lastValue) {
    setLastValue(value);
    if (isGiven(value)) setSelected(value);
  }

  if (items.length === 0) return null;
  return (
    <View
      accessibilityRole="menu"
      style={[vertical ? styles.column : styles.row, border && styles.border, style]}
    >
      {items
        .filter(({ isHidden }) => !isHidden)
        .map((item) => {
          const isSelected = item.value === selected;
          const textStyle = item.isDisabled ? styles.disabled : styles.enabled;
          return (
            <Touchable
              key={item.value}
              accessibilityRole="menuitem"
              accessibilityState={{ selected: isSelected, disabled: item.isDisabled }}
              aria-selected={isSelected}
              disabled={item.isDisabled}
              hitSlop={item.hitSlop ?? (vertical ? COLUMN_HIT_SLOP : ROW_HIT_SLOP)}
              testID={item.testID}
              onPress={() => {
                setSelected(item.value);
                onPressItem?.(item.value);
              }}
              style={vertical ? styles.columnItem : styles.rowItem}
            >
              <View style={[styles.texts, isSelected && styles.selected]}>
                {item.count ? (
                  <Typography size={size} aria-hidden style={[styles.count, textStyle]}>
                    {item.count}
                  </Typography>
                ) : null}
                <Typography
                  size={size}
                  uppercase
                  bold={size === 'lg'}
                  style={[styles.title, textStyle]}
                >
                  {item.title}
                </Typography>
              </View>
            </Touchable>
          );
        })}
    </View>
  );
}

const styles = createStyles({
  row: { flexDirection: 'row', paddingHorizontal: '$containerPadding - 7.5' },
  column: { alignItems: 'flex-start' },
  border: { borderBottomWidth: 1, borderColor: '$dividerColor' },
  rowItem: {
    flexShrink: 1,
    // No fixed height: in some languages, large titles take two lines.
    minHeight: '$unit * 8',
    paddingHorizontal: '$unit * 1.5',
    justifyContent: 'center',
  },
  columnItem: { marginBottom: '$unit * 8' },
  texts: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    borderBottomWidth: 0.75,
    borderColor: 'transparent',
  },
  selected: { borderColor: '$textColorPrimary' },
  // Otherwise browsers shrink the count until its digits wrap.
  count: { flexShrink: 0, marginRight: '$unit' },
  title: { flexShrink: 1 },
  enabled: { color: '$textColorPrimary' },
  disabled: { color: '$textColorDisabled' },
});
