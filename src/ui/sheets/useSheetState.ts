import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useReducedMotion } from 'react-native-reanimated';

import { timings } from '../timings';
import { openSheets } from './openSheets';

export type SheetState = {
  isOpen: boolean;
  onOpened?: () => void;
  /**
   * Called once each time the sheet closes. Set `isOpen` to false at once, so that the next press can open
   * the sheet again.
   */
  onClosed?: () => void;
};

const CLOSED = 0;
const OPEN = 1;
const LESS_THAN_A_FRAME = 10;

/**
 * Only `isOpen` decides whether the sheet is open. If the customer closes it, `onClosed` must set `isOpen` to
 * false.
 */
export const useSheetState = ({ isOpen, onOpened, onClosed }: SheetState) => {
  const hasReducedMotion = useReducedMotion();

  // The customer can catch a closing sheet and pull it up again. After a moment, it is closed once more.
  const [isCaught, setIsCaught] = useState(false);
  useEffect(() => {
    if (!isCaught) return undefined;
    const timer = setTimeout(() => setIsCaught(false), timings.time100);
    return () => clearTimeout(timer);
  }, [isCaught]);

  // `onSettle` also fires after a layout, a rotation or a drag, but each callback must run only once.
  const owesOpened = useRef(false);
  const owesClosed = useRef(false);
  useEffect(() => {
    if (isOpen && !owesClosed.current) {
      owesOpened.current = true;
      owesClosed.current = true;
    }
  }, [isOpen]);

  const close = () => {
    if (!isOpen) return;
    owesClosed.current = false;
    onClosed?.();
  };
  const dismiss = useEffectEvent(close);
  useLayoutEffect(() => {
    if (!isOpen) return undefined;
    const closeThis = () => dismiss();
    openSheets.add(closeThis);
    return () => void openSheets.delete(closeThis);
  }, [isOpen]);

  return {
    index: isOpen || isCaught ? OPEN : CLOSED,
    close,
    handleIndexChange: (next: number) => {
      if (next === CLOSED) close();
      else if (!isOpen) setIsCaught(true);
    },
    // Phones may report that the sheet has closed when it is already open again.
    handleSettle: (settledAt: number) => {
      if (isOpen && settledAt === OPEN && owesOpened.current) {
        owesOpened.current = false;
        onOpened?.();
      }
      if (!isOpen && settledAt === CLOSED && owesClosed.current) {
        owesClosed.current = false;
        onClosed?.();
      }
    },
    settleDuration: hasReducedMotion ? LESS_THAN_A_FRAME : undefined,
  };
};
