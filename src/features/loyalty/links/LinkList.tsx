import { Children, type ReactNode } from 'react';
import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';

/** Rows below a title. Without rows, the title is hidden, too. */
export function ListItem({ title, children }: { title: string; children: ReactNode }) {
  if (Children.count(children) === 0) return null;
  return (
    <View>
      <View style={styles.header}>
        <Typography uppercase bold accessibilityRole="header">
          {title}
        </Typography>
      </View>
      {children}
    </View>
  );
}

const styles = createStyles({
  header: {
    paddingTop: '$unit * 4',
    paddingBottom: '$unit * 2',
    paddingHorizontal: '$containerPadding',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
});
