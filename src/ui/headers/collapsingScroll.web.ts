import { type RefObject, useEffect } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import type { CollapsingScroll, ScrollableNode } from './collapsingScroll';

// React Native's types have no `position: 'sticky'`, and React Native Web supports `box-none` only in
// `StyleSheet.create`.
const pinned: ViewStyle = { top: 0, zIndex: 3, pointerEvents: 'box-none' };
const styles = StyleSheet.create({ pinned: { ...pinned, ...({ position: 'sticky' } as object) } });

/** Replaces `snapToOffsets`, which browsers don't have: scrolls on to the nearer offset after each scroll. */
export const useCollapsingScroll = (
  scrollable: RefObject<ScrollableNode | null>,
  topHeight: number,
): CollapsingScroll => {
  const behavior = useReducedMotion() ? 'instant' : 'smooth';

  useEffect(() => {
    const node = scrollable.current?.getScrollableNode();
    if (!(node instanceof HTMLElement)) {
      return undefined;
    }
    const settle = () => {
      if (node.scrollTop > 0 && node.scrollTop < topHeight) {
        const top = node.scrollTop < topHeight / 2 ? 0 : topHeight;
        // React Native Web replaces the element's own `scrollTo` by one with other options.
        Reflect.apply(Element.prototype.scrollTo, node, [{ top, behavior }]);
      }
    };
    node.addEventListener('scrollend', settle);
    return () => node.removeEventListener('scrollend', settle);
  }, [behavior, scrollable, topHeight]);

  return { snapProps: {}, pinProps: {}, listPinProps: {}, pinnedStyle: styles.pinned };
};
