import { useRef } from 'react';
import { View, type ViewProps } from 'react-native';

import { absoluteFill, createStyles } from '../createStyles';
import { useBlockKeyboard } from './useBlockKeyboard';

/** Lies over its parent and takes every touch and key, so that a second press reaches nothing. */
export function TouchBlocker({ style, ...viewProps }: ViewProps) {
  const cover = useRef<View>(null);
  useBlockKeyboard(cover);
  return <View {...viewProps} ref={cover} style={[styles.cover, style]} />;
}

const styles = createStyles({ cover: absoluteFill });
