import { View, type ViewProps } from 'react-native';

import { createStyles } from '../createStyles';

type GridColumnProps = ViewProps & {
  /** The number of columns, out of twelve. A value below 1 is a share of the row's width. */
  size?: number;
};

export function GridColumn({ size = 1, style, ...viewProps }: GridColumnProps) {
  const share = size >= 1 ? size / 12 : size;
  return <View {...viewProps} style={[styles.column, { width: `${share * 100}%` }, style]} />;
}

const styles = createStyles({ column: { paddingHorizontal: '$gridGutterHalf' } });
