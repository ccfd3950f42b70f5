import { type Ref, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { ScrollPriority } from './ScrollPriority';

type ModalScrollViewProps = Omit<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'> & {
  ref?: Ref<ScrollView>;
};

/**
 * A scroll view for modals that an iPhone closes by a swipe down. While the content is scrolled, such a swipe
 * scrolls it back up.
 */
export function ModalScrollView(props: ModalScrollViewProps) {
  const [isScrolled, setIsScrolled] = useState(false);
  return (
    <ScrollPriority direction="vertical" canScroll={isScrolled}>
      <ScrollView
        {...props}
        onScroll={({ nativeEvent }) => setIsScrolled(nativeEvent.contentOffset.y > 0)}
        scrollEventThrottle={16}
      />
    </ScrollPriority>
  );
}
