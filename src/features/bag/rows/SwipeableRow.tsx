import { type ReactNode, useRef } from 'react';
import ReanimatedSwipeable, {
  type SwipeableMethods,
} from 'react-native-gesture-handler/ReanimatedSwipeable';

import { timings } from '../../../ui/timings';
import { SwipeableRightActions } from './SwipeableRightActions';

type RowListener = (row: SwipeableMethods | null) => void;

type SwipeableRowProps = {
  onMove: () => void;
  onRemove: () => void;
  onOpenStart: RowListener;
  onOpen: () => void;
  onClose: RowListener;
  children: ReactNode;
};

/** In points. A longer drag counts as a swipe, and opens the row when released. */
const THRESHOLD = 10;

/** A row of the bag with two buttons behind it, which a swipe reveals. */
export function SwipeableRow({
  onMove,
  onRemove,
  onOpenStart,
  onOpen,
  onClose,
  children,
}: SwipeableRowProps) {
  const row = useRef<SwipeableMethods>(null);
  return (
    <ReanimatedSwipeable
      ref={row}
      renderRightActions={(progress) => (
        <SwipeableRightActions
          progress={progress}
          handleFirstAction={onMove}
          handleSecondAction={onRemove}
        />
      )}
      overshootLeft={false}
      overshootRight={false}
      dragOffsetFromLeftEdge={THRESHOLD}
      dragOffsetFromRightEdge={THRESHOLD}
      rightThreshold={THRESHOLD}
      animationOptions={{ duration: timings.time200, dampingRatio: 1 }}
      onSwipeableOpenStartDrag={() => onOpenStart(row.current)}
      onSwipeableOpen={onOpen}
      onSwipeableClose={() => onClose(row.current)}
    >
      {children}
    </ReanimatedSwipeable>
  );
}
