import { GestureHandlerRefContext } from '@react-navigation/stack';
import { createContext, type ReactElement, type ReactNode, useContext } from 'react';
import { Platform } from 'react-native';
import { Gesture, GestureDetector, type PanGestureHandler } from 'react-native-gesture-handler';

type ClosingSwipe = {
  direction: string;
  gesture: { current: PanGestureHandler | null };
};

/** The swipes that close the screens around a component. */
const ClosingSwipes = createContext<readonly ClosingSwipe[]>([]);

type ClosingSwipeProviderProps = {
  /** The direction of the swipe that closes this screen. Undefined if no swipe closes it. */
  direction: string | undefined;
  children: ReactNode;
};

/** Tells the scroll views of a screen which swipe closes it. */
export function ClosingSwipeProvider({ direction, children }: ClosingSwipeProviderProps) {
  const outer = useContext(ClosingSwipes);
  const gesture = useContext(GestureHandlerRefContext);
  const own = direction && gesture && 'current' in gesture ? [{ direction, gesture }] : [];
  return <ClosingSwipes.Provider value={[...outer, ...own]}>{children}</ClosingSwipes.Provider>;
}

/** In points. Here iOS itself begins a swipe back, too. */
const EDGE_WIDTH = 20;
/** After this distance, React Navigation begins to close a screen. */
const SWIPE_SLOP = 5;

type ScrollPriorityProps = {
  direction: 'horizontal' | 'vertical';
  /** False while a swipe that closes the screen has nothing to scroll. */
  canScroll?: boolean;
  /** The scroll view or list. */
  children: ReactElement;
};

/**
 * Lets a scroll view have the drags that would otherwise close the screen on an iPhone. React Navigation's
 * gesture begins after 5 points, a scroll view's after 10. A drag from the screen's left edge still goes back.
 */
export function ScrollPriority({ direction, canScroll = true, children }: ScrollPriorityProps) {
  const swipes = useContext(ClosingSwipes)
    .filter((swipe) => swipe.direction === direction)
    .map(({ gesture }) => gesture);
  if (Platform.OS !== 'ios' || swipes.length === 0) return children;

  const scroll = Gesture.Native();
  if (canScroll) scroll.blocksExternalGesture(...swipes);
  const fromEdge = Gesture.Pan()
    .hitSlop({ left: 0, width: EDGE_WIDTH })
    .activeOffsetX(SWIPE_SLOP)
    .failOffsetX(-SWIPE_SLOP)
    .simultaneousWithExternalGesture(...swipes);
  return (
    <GestureDetector
      gesture={direction === 'horizontal' ? Gesture.Exclusive(fromEdge, scroll) : scroll}
    >
      {children}
    </GestureDetector>
  );
}
