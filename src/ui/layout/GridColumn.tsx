import { View, type ViewProps } from 'react-native';

import { createStyles } from '../createStyles';

type GridColumnProps = ViewProps & {
  /** Columns of twelve, or below 1 a share of the row. */
  size?: number;
};

export function GridColumn({ size = 1, style, ...viewProps }: GridColumnProps) {
  const share = size >= 1 ? size / 12 : size;
  return <View {...viewProps} style={[styles.column, { width: `${share * 100}%` }, style]} />;
}

const styles = createStyles({ column: { paddingHorizontal: '$gridGutterHalf' } });
