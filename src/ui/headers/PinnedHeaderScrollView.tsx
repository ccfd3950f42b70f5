import { Children, type ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';

import { createStyles } from '../createStyles';

/**
 * A scroll view whose pinned header lets touches through to the rows below. `box-none` is set twice: as a
 * prop for the header, and in the style for React Native's own view around it.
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
