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
import { getDrawnItems, toReadingOrder } from '../recycledItems';

/** In screen heights. */
const END_DISTANCE = 4;
/** A page that failed is asked for again after so many points of scrolling. */
const STEP_AT_END = 50;

type RecycledGridProps = {
  listRef: RefObject<Animated.ScrollView | null>;
  offset: SharedValue<number>;
  onScroll: ComponentProps<typeof Animated.ScrollView>['onScroll'];
  header: ReactNode;
  headerHeight: number;
  /** Stands under the last row. */
  footer: ReactNode;
  /** Left free at the very end. */
  marginBottom: number;
  numColumns: number;
  cellHeight: number;
  count: number;
  renderCell: (index: number) => ReactNode;
  onEndReached: () => void;
};

/**
 * A grid of cells of one known height: a scroll measures nothing, and hands the views that leave the
 * screen to the cells that come. General lists measure their rows, which slow phones feel.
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

  // Before anything reads it: the list that stood here before may have left its own.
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

  // At the very end no row comes any more, yet its page may be missing still.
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
  // What a finger may bring into sight follows when the screen has something to show.
  const spare = useDeferredValue(visible, 0);

  const lastCount = useRef(count);
  const keepPlace = useEffectEvent(() => {
    // A list that has begun anew may end before the place where the customer was.
    if (count < lastCount.current && firstVisible + visible > count) {
      listRef.current?.scrollTo({ y: 0, animated: false });
    }
    lastCount.current = count;
  });
  useEffect(() => keepPlace(), [count]);

  const cells = getDrawnItems({
    firstVisible,
    count,
    visible,
    spare,
  });
  // Keyboards and screen readers follow the document. Moving views while they scroll would cost too much.
  const head = cells.indexOf(Math.min(...cells));
  const [drawnHead, setDrawnHead] = useState(0);
  useEffect(() => {
    const timer = setTimeout(() => setDrawnHead(head), timings.time300);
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
        {toReadingOrder(cells, drawnHead).map(({ item, place }) => (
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

/** Most cells stay as they are while the list scrolls, and must cost nothing. */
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
