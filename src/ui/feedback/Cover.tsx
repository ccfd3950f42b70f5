import { useRef } from 'react';
import { View, type ViewProps } from 'react-native';

import { absoluteFill, createStyles } from '../createStyles';
import { useCoveredKeys } from './useCoveredKeys';

/** Lies over its parent and takes every touch and key, so that a second press reaches nothing. */
export function Cover({ style, ...viewProps }: ViewProps) {
  const cover = useRef<View>(null);
  useCoveredKeys(cover);
  return <View {...viewProps} ref={cover} style={[styles.cover, style]} />;
}

const styles = createStyles({ cover: absoluteFill });
