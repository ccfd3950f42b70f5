import { ScrollView, View } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated';

import type { SizeChart } from '../../../data/sizes/sizeChart';
import { createStyles } from '../../../ui/createStyles';
import { ScrollPriority } from '../../../ui/layout/ScrollPriority';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { useUIThreadBoolean } from '../../../ui/useUIThreadBoolean';
import { getConversionTable } from './sizeGuide';

const { $unit } = styleVariables;
const CELL_WIDTH = $unit * 15;
const GAP = 1;

type SizeGuideTableProps = SizeChart['sizeSystem'];

/**
 * The product's sizes in other size systems. The names of the systems stay visible while the table scrolls.
 */
export function SizeGuideTable({ categoryReferenceName, matches }: SizeGuideTableProps) {
  const { header, rows } = getConversionTable(matches);
  const scrollY = useSharedValue(0);
  const handleScroll = useAnimatedScrollHandler((event) => {
    scrollY.set(event.contentOffset.y);
  });
  const isScrolled = useUIThreadBoolean(useDerivedValue(() => scrollY.get() > 0));
  const namesStyle = useAnimatedStyle(() => ({ transform: [{ translateY: -scrollY.get() }] }));
  const width = header.length * (CELL_WIDTH + GAP);

  return (
    <View style={styles.table}>
      <View>
        <Cell text={categoryReferenceName} isHeader />
        <View style={styles.names}>
          <Animated.View style={namesStyle}>
            {rows.map(({ name }) => (
              <Cell key={name} text={name} isHeader />
            ))}
          </Animated.View>
        </View>
      </View>
      <ScrollView
        horizontal
        bounces={false}
        testID={appTestIDs.SizeGuide.sizeChartTableView}
        style={styles.scroll}
      >
        <View style={{ width }}>
          <View style={styles.row}>
            {header.map((value, column) => (
              <Cell key={column} text={value} isHeader />
            ))}
          </View>
          <ScrollPriority direction="vertical" canScroll={isScrolled}>
            <Animated.ScrollView bounces={false} onScroll={handleScroll} scrollEventThrottle={16}>
              {rows.map(({ name, values }) => (
                <View key={name} style={styles.row}>
                  {values.map((value, column) => (
                    <Cell key={column} text={value} />
                  ))}
                </View>
              ))}
            </Animated.ScrollView>
          </ScrollPriority>
        </View>
      </ScrollView>
    </View>
  );
}

function Cell({ text, isHeader = false }: { text: string | undefined; isHeader?: boolean }) {
  return (
    <View style={styles.cell}>
      <Typography uppercase bold={isHeader} style={styles.text}>
        {text}
      </Typography>
    </View>
  );
}

const styles = createStyles({
  // The lines between the cells are gaps, through which the table's background is visible.
  table: {
    flexDirection: 'row',
    flexShrink: 1,
    maxHeight: '90%',
    borderWidth: 1,
    borderColor: '$tableBorderColor',
    backgroundColor: '$tableBorderColor',
  },
  names: { flexShrink: 1, overflow: 'hidden' },
  scroll: { flexShrink: 1 },
  row: { flexDirection: 'row' },
  cell: {
    width: CELL_WIDTH,
    height: '$unit * 12',
    marginRight: GAP,
    marginBottom: GAP,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$backgroundColorDefault',
  },
  text: { fontSize: 12, textAlign: 'center' },
});
