import { View, type ViewProps } from 'react-native';

/**
 * Android and browsers read out text that appears inside. iOS has no live regions: use `LiveText` for the
 * text.
 */
export const LiveRegion = (props: ViewProps) => (
  // Otherwise React Native flattens this view, and the live region is lost.
  <View aria-live="polite" collapsable={false} {...props} />
);
