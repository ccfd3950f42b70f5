import { type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from './createStyles';
import { Typography } from './Typography';

type BulletListProps = { list: readonly string[]; itemStyle?: StyleProp<ViewStyle> };

export function BulletList({ list, itemStyle }: BulletListProps) {
  return list.map((text, position) => (
    <View key={`${text} ${position}`} style={[styles.item, itemStyle]}>
      <Typography style={styles.bullet}>{'· '}</Typography>
      <Typography style={styles.text}>{text}</Typography>
    </View>
  ));
}

const styles = createStyles({
  item: { flexDirection: 'row' },
  // Otherwise a long text beside the bullet would squeeze out the space after it.
  bullet: { flexShrink: 0 },
  text: { flexShrink: 1 },
});
