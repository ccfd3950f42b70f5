import { Children, type ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';

import { createStyles } from '../createStyles';

/**
 * A scroll view whose pinned header lets touches through to the rows below. `box-none` is also in the style,
 * because React Native moves the style to its own view around the header.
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
