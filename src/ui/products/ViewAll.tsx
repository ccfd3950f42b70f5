import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { createStyles } from '../createStyles';
import { Touchable } from '../Touchable';
import { Typography, type TypographySize } from '../Typography';
import { getImageDimensions } from './getImageDimensions';

type ViewAllProps = {
  label: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  size?: TypographySize;
  bold?: boolean;
  testID?: string;
  /** How many cells of the row are visible at once. */
  visibleItemsOnParent: number;
};

/**
 * The last cell of a row of products: a link to all of them. It is level with the texts of the other cells.
 */
export function ViewAll({
  label,
  onPress,
  style,
  size = 'sm',
  bold = false,
  testID,
  visibleItemsOnParent,
}: ViewAllProps) {
  const { width: windowWidth } = useSafeAreaFrame();
  const emptyPicture = getImageDimensions({
    horizontalStack: true,
    visibleItems: visibleItemsOnParent,
    windowWidth,
  });
  return (
    <View style={styles.cell}>
      <View style={[styles.emptyPicture, emptyPicture]} />
      <Touchable
        accessibilityRole="link"
        accessibilityLabel={label.replace('\n', ' ')}
        testID={testID}
        onPress={onPress}
        style={[styles.link, style]}
      >
        <Typography size={size} bold={bold} uppercase>
          {label}
        </Typography>
      </Touchable>
    </View>
  );
}

const styles = createStyles({
  cell: { flex: 1, justifyContent: 'flex-end' },
  emptyPicture: { marginBottom: '$unit - 2', marginRight: '$unit' },
  link: {
    flexGrow: 1,
    paddingTop: 2,
    paddingHorizontal: '$unit * 2',
    borderLeftWidth: 1,
    borderColor: '$textColorDisabled',
  },
});
