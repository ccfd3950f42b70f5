import { useEffect, useEffectEvent, useRef } from 'react';
import { useFormState } from 'react-hook-form';
import type { View } from 'react-native';

import { useAutoScroll } from '../layout/AutoScrollProvider';

/**
 * Returns the ref for the first field with an error. Each failed submit scrolls that field into view,
 * `headerHeight` below the top of the scroll view.
 */
export const useScrollToFirstError = (headerHeight = 0) => {
  const { submitCount, errors } = useFormState();
  const { scrollToRef } = useAutoScroll();
  const gap = useRef<View>(null);
  const showGap = useEffectEvent(() => {
    if (Object.keys(errors).length > 0) scrollToRef(gap, -headerHeight);
  });
  useEffect(() => {
    if (submitCount > 0) showGap();
  }, [submitCount]);
  return gap;
};
