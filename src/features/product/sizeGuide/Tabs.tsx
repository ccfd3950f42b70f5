import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

type Tab<Value extends string> = { title: string; value: Value; testID?: string };

type TabsProps<Value extends string> = {
  items: readonly Tab<Value>[];
  value: Value;
  onPressItem: (value: Value) => void;
};

/** A row of tabs, as wide as the screen. */
export function Tabs<Value extends string>({ items, value, onPressItem }: TabsProps<Value>) {
  return (
    <View accessibilityRole="menu" style={styles.row}>
      {items.map(({ title, value: itemValue, testID }, index) => {
        const isSelected = itemValue === value;
        return (
          <Touchable
            key={itemValue}
            accessibilityRole="menuitem"
            aria-selected={isSelected}
            onPress={() => onPressItem(itemValue)}
            testID={testID}
            style={[styles.tab, index < items.length - 1 && styles.divided]}
          >
            <Typography bold={isSelected}>{title}</Typography>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = createStyles({
  row: { flexDirection: 'row' },
  tab: {
    flex: 1,
    height: '$unit * 9',
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: '$dividerColor',
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  divided: { borderRightWidth: 1 },
});
