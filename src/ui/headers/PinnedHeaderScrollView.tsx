import { Children, type ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';

import { createStyles } from '../createStyles';

/**
 * The scroll view of a list with a pinned header. React Native wraps the header in a view as high as the
 * large title, which would block touches on the rows below. The wrapper takes over the style of its child,
 * and `box-none` in this style lets touches through.
 */
export function PinnedHeaderScrollView({ children, ...props }: ComponentProps<typeof ScrollView>) {
  const [header, ...rows] = Children.toArray(children);
  return (
    <ScrollView {...props}>
      <View pointerEvents="box-none" style={styles.header}>
        {header}
      </View>
      {rows}
    </ScrollView>
  );
}

const styles = createStyles({ header: { pointerEvents: 'box-none' } });
