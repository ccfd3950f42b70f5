import { type RefObject, useEffect, useState } from 'react';
import type { FocusEvent, HostInstance, ScrollView } from 'react-native';

import { contentOf } from '../layout/AutoScrollProvider';
import { styleVariables } from '../styleVariables';
import { useKeyboardOverlap } from './useKeyboard';

/** Enough for the label above a field, and for the error message below it. */
const SURROUNDINGS = styleVariables.$unit * 5;

/** A vertical position in the window. */
type Place = { y: number; height: number };

/** Returns how far to scroll down so that the field is in view. A negative distance is a distance up. */
export const getDistanceToField = (field: Place, visible: Place): number => {
  const above = field.y - SURROUNDINGS - visible.y;
  const below = field.y + field.height + SURROUNDINGS - (visible.y + visible.height);
  // If the field is larger than the visible part, its beginning counts.
  return Math.min(above, Math.max(below, 0));
};

/**
 * Returns props for a scroll view with text fields. While the keyboard is open, the scroll view scrolls to the
 * focused field, also if the keyboard's "next" key has focused it.
 */
export const useFollowFocus = (scrollViewRef: RefObject<ScrollView | null>) => {
  const [field, setField] = useState<HostInstance | null>(null);
  const overlap = useKeyboardOverlap();

  useEffect(() => {
    const scrollView = scrollViewRef.current;
    if (!field || !scrollView || overlap === 0) return;
    scrollView.getNativeScrollRef()?.measureInWindow((_x, y, _width, height) =>
      contentOf(scrollView)?.measureInWindow((_contentX, contentY) =>
        field.measureInWindow((_fieldX, fieldY, _fieldWidth, fieldHeight) => {
          const distance = getDistanceToField(
            { y: fieldY, height: fieldHeight },
            { y, height: height - overlap },
          );
          if (distance !== 0) scrollView.scrollTo({ y: Math.max(0, y - contentY + distance) });
        }),
      ),
    );
  }, [field, overlap, scrollViewRef]);

  return {
    onFocus: ({ target }: FocusEvent) => setField(target),
    onBlur: () => setField(null),
  };
};
