import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

/** What something else covers for a while is neither focused nor read out. */
export const useInert = (view: RefObject<View | null>, isInert: boolean): void => {
  useEffect(() => {
    const node: unknown = view.current;
    if (node instanceof HTMLElement) node.toggleAttribute('inert', isInert);
  }, [view, isInert]);
};
