import { useEffect, useEffectEvent, useRef } from 'react';
import type { SectionList } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { styleVariables } from '../../../ui/styleVariables';
import type { ReturnItem } from '../returnItem';
import type { ReturnableOrderSection } from './returnableOrders';

const USUAL_ROWS = 10;
/** The smallest height of an item. `FIXED_HEIGHT` is for the header, the order's heading and the button. */
const ROW_HEIGHT = styleVariables.$unit * 29;
const FIXED_HEIGHT = styleVariables.$unit * 40;

type Search = {
  invoiceId: string | number | undefined;
  sections: readonly ReturnableOrderSection[];
  fetchMore: () => void;
};

/** Scrolls once to the order that the customer comes from. Loads more pages until it is there. */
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

  // Scrolls to the order's first item, not to its pinned heading: browsers would misplace the heading.
  const scroll = () => listRef.current?.scrollToLocation({ sectionIndex, itemIndex: 1 });

  return {
    /** Space below the last item. Without it, the last order could not scroll to the top. */
    roomBelow:
      sectionIndex < 0 ? 0 : Math.max(0, frameHeight - FIXED_HEIGHT - piecesFromThere * ROW_HEIGHT),
    listProps: {
      ref: listRef,
      // `scrollToLocation` reaches only rendered rows. A section's header and footer count as rows, too.
      initialNumToRender: sections
        .slice(0, sectionIndex + 1)
        .reduce((rows, { data }) => rows + data.length + 2, USUAL_ROWS),
      onContentSizeChange: () => {
        if (isDone.current || sectionIndex < 0) return;
        isDone.current = true;
        scroll();
      },
      // The rows are rendered, but the list hasn't measured them all yet: try again in the next frame.
      onScrollToIndexFailed: () => void requestAnimationFrame(scroll),
    },
  };
};
