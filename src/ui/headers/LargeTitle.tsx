import type { LayoutChangeEvent } from 'react-native';
import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { Typography } from '../Typography';

type LargeTitleProps = {
  children: string;
  onLayout?: (event: LayoutChangeEvent) => void;
};

export function LargeTitle({ children, onLayout }: LargeTitleProps) {
  return (
    <View onLayout={onLayout} style={styles.block}>
      <Typography size="lg" bold uppercase accessibilityRole="header" style={styles.title}>
        {children}
      </Typography>
    </View>
  );
}

const styles = createStyles({
  block: {
    paddingTop: '$unit',
    paddingBottom: '$unit * 3',
    paddingHorizontal: '$containerPadding',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  title: { color: '$textColorPrimary' },
});
