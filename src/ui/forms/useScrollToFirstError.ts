import { useEffect, useEffectEvent, useRef } from 'react';
import { useFormState } from 'react-hook-form';
import type { View } from 'react-native';

import { useAutoScroll } from '../layout/AutoScrollProvider';

/**
 * Gives the ref for whatever holds the first gap of the enclosing form. Every press that can't send the form
 * brings it into sight, below a header of that height over the scroll view.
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
