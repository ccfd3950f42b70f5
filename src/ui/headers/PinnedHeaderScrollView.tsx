import { Children, type ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';

import { createStyles } from '../createStyles';

/**
 * The scroll view of a list with a pinned header. The header's area is as high as the large title, and must
 * let touches through to the rows below. React Native wraps the header in another view, which copies the
 * header's style. So `box-none` must be in the style, too.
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
