import { useEffect, useEffectEvent, useRef } from 'react';
import type { SectionList } from 'react-native';

import type { ReturnItem } from '../returnItem';
import type { ReturnableOrderSection } from './returnableOrders';

const USUAL_ROWS = 10;

type Search = {
  invoiceId: string | number | undefined;
  sections: readonly ReturnableOrderSection[];
  fetchMore: () => void;
};

/** Brings the order into sight that the customer comes from, once, however many pages away it is. */
export const useScrollToInvoice = ({ invoiceId, sections, fetchMore }: Search) => {
  const listRef = useRef<SectionList<ReturnItem, ReturnableOrderSection>>(null);
  const isDone = useRef(!invoiceId);
  const sectionIndex = sections.findIndex(({ orderId }) => orderId === String(invoiceId));

  const search = useEffectEvent(() => {
    if (!isDone.current && sections.length > 0 && sectionIndex < 0) fetchMore();
  });
  useEffect(() => search(), [sections.length]);

  // To the first piece, which leaves room for the heading: that one is pinned, and browsers misplace it.
  const scroll = () => listRef.current?.scrollToLocation({ sectionIndex, itemIndex: 1 });

  return {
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
  };
};
