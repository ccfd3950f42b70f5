import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

const PER_LINE = 4;

type SizeGuideToggleProps<Value extends string> = {
  items: readonly { title: string; value: Value }[];
  selectedValue: Value;
  onSelect: (value: Value) => void;
};

/** Radio buttons with short names, four to a line. */
export function SizeGuideToggle<Value extends string>({
  items,
  selectedValue,
  onSelect,
}: SizeGuideToggleProps<Value>) {
  return (
    <View accessibilityRole="radiogroup" style={styles.grid}>
      {items.map(({ title, value }, index) => {
        const isSelected = value === selectedValue;
        return (
          <Touchable
            key={title}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onSelect(value)}
            testID={appTestIDs.SizeGuide.conversionCollectionView(value)}
            style={[
              styles.cell,
              index % PER_LINE === 0 && styles.first,
              index >= PER_LINE && styles.below,
              isSelected && styles.selected,
            ]}
          >
            <Typography uppercase style={isSelected && styles.selectedText}>
              {title}
            </Typography>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = createStyles({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: {
    width: '25%',
    height: '$unit * 9',
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: '$tableBorderColor',
    borderTopWidth: 1,
    borderRightWidth: 1,
    borderBottomWidth: 1,
  },
  first: { borderLeftWidth: 1 },
  below: { borderTopWidth: 0 },
  selected: { backgroundColor: '$backgroundColorPressed' },
  selectedText: { color: '$textColorInverted' },
});
