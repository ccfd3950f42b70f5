import { View } from 'react-native';
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

import { createStyles } from '../../../ui/createStyles';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { getNearness } from './galleryTrack';

const { $unit, $textColorPrimary, $textColorSecondary } = styleVariables;
const LOW = $unit * 3;
const HIGH = $unit * 6;

type IndicatorProps = { position: SharedValue<number>; count: number };

/** One bar for each picture. The bar of the current picture is taller and darker. */
export function ProductGalleryIndicator({ position, count }: IndicatorProps) {
  if (count <= 1) return null;
  return (
    <View testID={appTestIDs.PDP.productGalleryIndicator} style={styles.column}>
      {Array.from({ length: count }, (_, index) => (
        <Bar key={index} index={index} position={position} count={count} />
      ))}
    </View>
  );
}

function Bar({ index, position, count }: IndicatorProps & { index: number }) {
  const style = useAnimatedStyle(() => {
    const nearness = getNearness(index, position.get(), count);
    return {
      height: LOW + (HIGH - LOW) * nearness,
      backgroundColor: interpolateColor(nearness, [0, 1], [$textColorSecondary, $textColorPrimary]),
    };
  });
  return <Animated.View style={[styles.bar, style]} />;
}

const styles = createStyles({
  column: {
    position: 'absolute',
    top: 0,
    right: '$containerPadding',
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  bar: { width: 1, marginVertical: '$unit * 0.5' },
});
