import { createElement, type RefObject } from 'react';
import type { FlatListProps, ScrollViewProps, ViewStyle } from 'react-native';

import { PinnedHeaderScrollView } from './PinnedHeaderScrollView';

export type ScrollableNode = { getScrollableNode: () => unknown };

export type CollapsingScroll = {
  snapProps: Pick<ScrollViewProps, 'snapToOffsets' | 'snapToEnd'>;
  /** For a scroll view whose first child is the header. */
  pinProps: Pick<ScrollViewProps, 'stickyHeaderIndices'>;
  /** For a list whose `ListHeaderComponent` is the header. */
  listPinProps: Pick<FlatListProps<unknown>, 'stickyHeaderIndices' | 'renderScrollComponent'>;
  /** For the view around the header. */
  pinnedStyle: ViewStyle;
};

const pinProps = { stickyHeaderIndices: [0] };
const listPinProps: CollapsingScroll['listPinProps'] = {
  ...pinProps,
  renderScrollComponent: (props) => createElement(PinnedHeaderScrollView, props),
};

/** Pins the header. A scroll never ends halfway between the large and the small title. */
export const useCollapsingScroll = (
  _scrollable: RefObject<ScrollableNode | null>,
  topHeight: number,
): CollapsingScroll => ({
  snapProps: { snapToOffsets: [0, topHeight], snapToEnd: false },
  pinProps,
  listPinProps,
  pinnedStyle: { pointerEvents: 'box-none' },
});
