import { useEffect, useEffectEvent, useRef } from 'react';
import type { SectionList } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { styleVariables } from '../../../ui/styleVariables';
import type { ReturnItem } from '../returnItem';
import type { ReturnableOrderSection } from './returnableOrders';

const USUAL_ROWS = 10;
/** What a piece takes at least, and what the screen keeps for the bar, the order's heading and the button. */
const ROW_HEIGHT = styleVariables.$unit * 29;
const FIXED_HEIGHT = styleVariables.$unit * 40;

type Search = {
  invoiceId: string | number | undefined;
  sections: readonly ReturnableOrderSection[];
  fetchMore: () => void;
};

/** Brings the order into sight that the customer comes from, once, however many pages away it is. */
export const useScrollToInvoice = ({ invoiceId, sections, fetchMore }: Search) => {
  const listRef = useRef<SectionList<ReturnItem, ReturnableOrderSection>>(null);
  const isDone = useRef(!invoiceId);
  const { height: frameHeight } = useSafeAreaFrame();
  const sectionIndex = sections.findIndex(({ orderId }) => orderId === String(invoiceId));
  const piecesFromThere = sections.slice(sectionIndex).flatMap(({ data }) => data).length;

  const search = useEffectEvent(() => {
    if (!isDone.current && sections.length > 0 && sectionIndex < 0) fetchMore();
  });
  useEffect(() => search(), [sections.length]);

  // To the first piece, which leaves room for the heading: that one is pinned, and browsers misplace it.
  const scroll = () => listRef.current?.scrollToLocation({ sectionIndex, itemIndex: 1 });

  return {
    /** Under the last piece: without it, an order that nothing follows yet could not come up to the top. */
    roomBelow:
      sectionIndex < 0 ? 0 : Math.max(0, frameHeight - FIXED_HEIGHT - piecesFromThere * ROW_HEIGHT),
    listProps: {
      ref: listRef,
      // What lies before the order has to be laid out, or nobody knows where it is. A heading and an end count, too.
      initialNumToRender: sections
        .slice(0, sectionIndex + 1)
        .reduce((rows, { data }) => rows + data.length + 2, USUAL_ROWS),
      onContentSizeChange: () => {
        if (isDone.current || sectionIndex < 0) return;
        isDone.current = true;
        scroll();
      },
      // The rows before it are there, but the list has not measured them all yet.
      onScrollToIndexFailed: () => void requestAnimationFrame(scroll),
    },
  };
};
