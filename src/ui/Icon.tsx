import { View, type ViewProps } from 'react-native';

import { createStyles } from './createStyles';
import { svgIcons } from './icons/svgIcons';

export type IconSize = 'sm' | 'md' | 'lg' | 'xl' | 'xxl';

type IconProps = ViewProps & {
  /** A value of `ESvg`. For any other text, the icon's space stays empty. */
  svg?: string;
  size?: IconSize;
};

export function Icon({ svg, size = 'md', style, ...viewProps }: IconProps) {
  const Drawing = svg === undefined ? undefined : svgIcons[svg];
  return (
    // An icon without a label is only decoration: screen readers skip it.
    <View aria-hidden={!viewProps.accessibilityLabel} {...viewProps} style={[styles[size], style]}>
      {Drawing ? <Drawing /> : null}
    </View>
  );
}

const styles = createStyles({
  sm: { width: '$unit * 2', height: '$unit * 2' },
  md: { width: '$unit * 3', height: '$unit * 3' },
  lg: { width: '$unit * 4', height: '$unit * 4' },
  xl: { width: '$unit * 5', height: '$unit * 5' },
  xxl: { width: '$unit * 8', height: '$unit * 8' },
});
