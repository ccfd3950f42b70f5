import { type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from '../createStyles';
import { Typography } from '../Typography';

type PillProps = { title: string; style?: StyleProp<ViewStyle> };

/** A small outlined label beside a price. */
export function Pill({ title, style }: PillProps) {
  return (
    <View style={[styles.box, style]}>
      <Typography size="sm" uppercase numberOfLines={1} style={styles.title}>
        {title}
      </Typography>
    </View>
  );
}

const styles = createStyles({
  box: {
    flexShrink: 1,
    height: '$unit * 3',
    paddingHorizontal: '$unit',
    paddingTop: '$unit * 0.2',
    paddingBottom: '$unit * 0.4',
    borderWidth: 1,
    borderStyle: 'solid',
    borderColor: '$textColorSale',
    borderRadius: '$unit * 6',
  },
  // Otherwise browsers squeeze the line between the borders, and cut off the lower ends of the letters.
  title: { flexShrink: 0, color: '$textColorSale', textAlign: 'center' },
});
