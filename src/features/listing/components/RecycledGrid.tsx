import {
  type ComponentProps,
  memo,
  type ReactNode,
  type RefObject,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { View } from 'react-native';
import Animated, { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { createStyles } from '../../../ui/createStyles';
import { timings } from '../../../ui/timings';
import { getRenderedItems, toReadingOrder } from '../recycledItems';

/** In screen heights. The next page is requested at this distance from the end. */
const END_DISTANCE = 4;
/** In points. Near the end of the list, `onEndReached` is called again after each scroll of this length. */
const STEP_AT_END = 50;

type RecycledGridProps = {
  listRef: RefObject<Animated.ScrollView | null>;
  offset: SharedValue<number>;
  onScroll: ComponentProps<typeof Animated.ScrollView>['onScroll'];
  header: ReactNode;
  headerHeight: number;
  footer: ReactNode;
  /** Free space below the footer. */
  marginBottom: number;
  numColumns: number;
  cellHeight: number;
  count: number;
  renderCell: (index: number) => ReactNode;
  onEndReached: () => void;
};

/**
 * A grid whose cells all have the same height. Scrolling measures nothing, and cells that leave the screen
 * are reused for new ones. React Native's own lists create new cells instead, which is slow on weak phones.
 */
export function RecycledGrid({
  listRef,
  offset,
  onScroll,
  header,
  headerHeight,
  footer,
  marginBottom,
  numColumns,
  cellHeight,
  count,
  renderCell,
  onEndReached,
}: RecycledGridProps) {
  const { height: screenHeight } = useSafeAreaFrame();
  const [firstVisibleRow, setFirstVisibleRow] = useState(0);

  // `offset` still has the value of the previous list, so it is reset before anything reads it.
  useLayoutEffect(() => offset.set(0), [offset]);
  useAnimatedReaction(
    () => Math.max(0, Math.floor((offset.get() - headerHeight) / cellHeight)),
    (row, lastRow) => {
      if (row !== lastRow) scheduleOnRN(setFirstVisibleRow, row);
    },
  );

  const rowCount = Math.ceil(count / numColumns);
  const rowsBelow = rowCount - firstVisibleRow;
  const isNearEnd = rowsBelow * cellHeight + marginBottom < (END_DISTANCE + 1) * screenHeight;
  const reachEnd = useEffectEvent(onEndReached);
  useEffect(() => {
    if (isNearEnd) reachEnd();
  }, [isNearEnd, rowsBelow]);

  // At the end of the list, the customer can request a missing page again by scrolling.
  const scrollOn = () => {
    if (isNearEnd) onEndReached();
  };
  useAnimatedReaction(
    () => isNearEnd && Math.floor(offset.get() / STEP_AT_END),
    (step, lastStep) => {
      if (step !== false && typeof lastStep === 'number' && step !== lastStep) {
        scheduleOnRN(scrollOn);
      }
    },
  );

  const visible = (Math.ceil(screenHeight / cellHeight) + 1) * numColumns;
  const firstVisible = firstVisibleRow * numColumns;
  // Starts at 0, so that the visible cells are rendered first.
  const spare = useDeferredValue(visible, 0);

  const lastCount = useRef(count);
  const keepPlace = useEffectEvent(() => {
    // Scrolls to the top if a reload has made the list too short for the scroll position.
    if (count < lastCount.current && firstVisible + visible > count) {
      listRef.current?.scrollTo({ y: 0, animated: false });
    }
    lastCount.current = count;
  });
  useEffect(() => keepPlace(), [count]);

  const cells = getRenderedItems({
    firstVisible,
    count,
    visible,
    spare,
  });
  // Keyboards and screen readers follow the order of the elements. Moving elements is slow, so their order is
  // corrected only after scrolling.
  const head = cells.indexOf(Math.min(...cells));
  const [renderedHead, setRenderedHead] = useState(0);
  useEffect(() => {
    const timer = setTimeout(() => setRenderedHead(head), timings.time300);
    return () => clearTimeout(timer);
  }, [head]);

  return (
    <Animated.ScrollView
      ref={listRef}
      onScroll={onScroll}
      onScrollBeginDrag={scrollOn}
      scrollEventThrottle={16}
      contentContainerStyle={{ paddingBottom: marginBottom }}
    >
      {header}
      <View style={{ height: rowCount * cellHeight }}>
        {toReadingOrder(cells, renderedHead).map(({ item, place }) => (
          <Cell
            key={place}
            index={item}
            numColumns={numColumns}
            height={cellHeight}
            renderCell={renderCell}
          />
        ))}
      </View>
      {footer}
    </Animated.ScrollView>
  );
}

type CellProps = Pick<RecycledGridProps, 'numColumns' | 'renderCell'> & {
  index: number;
  height: number;
};

/** Memoised, because most cells don't change while the list scrolls. */
const Cell = memo(function Cell({ index, numColumns, height, renderCell }: CellProps) {
  const column = index % numColumns;
  return (
    <View
      style={[
        styles.cell,
        {
          height,
          top: Math.floor(index / numColumns) * height,
          left: `${(column * 100) / numColumns}%`,
          width: `${100 / numColumns}%`,
        },
      ]}
    >
      {renderCell(index)}
    </View>
  );
});

const styles = createStyles({ cell: { position: 'absolute' } });
