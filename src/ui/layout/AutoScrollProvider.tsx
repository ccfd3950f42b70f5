import type { ReactNode, RefObject } from 'react';
import type { ScrollView, View } from 'react-native';

import { createContext } from '../../base/createContext';

type AutoScroll = {
  /** Scrolls a field into view. A negative offset leaves space for a header over the scroll view. */
  scrollToRef: (field: RefObject<View | null>, offset?: number) => void;
  /** Passes the field's distance from the top of the content, however far that is scrolled. */
  measureField: (field: RefObject<View | null>, onPosition: (y: number) => void) => void;
  scrollToTop: () => void;
};

const { Provider, useContext } = createContext<AutoScroll>();

export const useAutoScroll = useContext;

/** The inner view that contains the content and scrolls. React Native's types lack `getInnerViewRef`. */
export const contentOf = (scrollView: ScrollView): View | null =>
  'getInnerViewRef' in scrollView && typeof scrollView.getInnerViewRef === 'function'
    ? scrollView.getInnerViewRef()
    : null;

type AutoScrollProviderProps = {
  /** Pass the same ref to the scroll view. */
  scrollViewRef: RefObject<ScrollView | null>;
  children?: ReactNode;
};

export function AutoScrollProvider({ scrollViewRef, children }: AutoScrollProviderProps) {
  const scrollTo = (y: number) => scrollViewRef.current?.scrollTo({ y: Math.max(0, y) });

  const measureField: AutoScroll['measureField'] = (field, onPosition) => {
    const content = scrollViewRef.current && contentOf(scrollViewRef.current);
    if (content) {
      field.current?.measureLayout(content, (_x, y) => onPosition(y));
    }
  };
  const scrollToRef: AutoScroll['scrollToRef'] = (field, offset = 0) =>
    measureField(field, (y) => scrollTo(y + offset));

  return (
    <Provider value={{ scrollToRef, measureField, scrollToTop: () => scrollTo(0) }}>
      {children}
    </Provider>
  );
}
