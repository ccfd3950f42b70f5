import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useReducedMotion } from 'react-native-reanimated';

import { timings } from '../timings';
import { openSheets } from './openSheets';

export type SheetState = {
  isOpen: boolean;
  onOpened?: () => void;
  /**
   * Called once for each closing, whatever closed the sheet; its owner then sets `isOpen` back. When the
   * customer closes it, this comes at once: the next press may ask for it while it is still on its way down.
   */
  onClosed?: () => void;
};

const CLOSED = 0;
const OPEN = 1;
const LESS_THAN_A_FRAME = 10;

/** The owner alone decides whether the sheet is open, and is notified of what the customer does to it. */
export const useSheetState = ({ isOpen, onOpened, onClosed }: SheetState) => {
  const hasReducedMotion = useReducedMotion();

  // A finger can catch a closing sheet and pull it up again. It is sent back from there.
  const [isCaught, setIsCaught] = useState(false);
  useEffect(() => {
    if (!isCaught) return undefined;
    const timer = setTimeout(() => setIsCaught(false), timings.time100);
    return () => clearTimeout(timer);
  }, [isCaught]);

  // A sheet settles more often than it opens and closes: when it is laid out, turned or let go.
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
    // Phones may report the end of a closing when the sheet has been opened anew.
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
