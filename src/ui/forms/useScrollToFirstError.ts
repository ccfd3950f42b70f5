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
  const firstError = useRef<View>(null);
  const scrollToError = useEffectEvent(() => {
    if (Object.keys(errors).length > 0) scrollToRef(firstError, -headerHeight);
  });
  useEffect(() => {
    if (submitCount > 0) scrollToError();
  }, [submitCount]);
  return firstError;
};
