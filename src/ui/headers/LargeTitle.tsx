import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { Typography } from '../Typography';

type LargeTitleProps = {
  children: string;
  minHeight?: number;
};

export function LargeTitle({ children, minHeight }: LargeTitleProps) {
  return (
    <View style={[styles.block, { minHeight }]}>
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
