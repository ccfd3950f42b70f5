import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from '../createStyles';

type SkeletonProps = {
  testID?: string;
  style?: StyleProp<ViewStyle>;
  width?: DimensionValue;
  height?: DimensionValue;
};

/** A grey block in the place of something that is still loading. */
export function Skeleton({ testID, style, width, height }: SkeletonProps) {
  return (
    <View
      testID={testID}
      style={[styles.block, { width: width || '100%', height: height || '100%' }, style]}
    />
  );
}

const styles = createStyles({ block: { backgroundColor: '$backgroundColorContainer' } });
