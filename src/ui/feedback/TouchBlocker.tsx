import { useRef } from 'react';
import { View, type ViewProps } from 'react-native';

import { absoluteFill, createStyles } from '../createStyles';
import { useBlockKeys } from './useBlockKeys';

/** Covers its parent and blocks presses by touch or key, so that a second press has no effect. */
export function TouchBlocker({ style, ...viewProps }: ViewProps) {
  const cover = useRef<View>(null);
  useBlockKeys(cover);
  return <View {...viewProps} ref={cover} style={[styles.cover, style]} />;
}

const styles = createStyles({ cover: absoluteFill });
