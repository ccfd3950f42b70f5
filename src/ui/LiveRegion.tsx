import { View, type ViewProps } from 'react-native';

/**
 * Android and browsers read out any text that appears in it. iOS has no live regions: use a `LiveText`
 * inside.
 */
export const LiveRegion = (props: ViewProps) => (
  // Without `collapsable`, React Native would flatten this view, and the live region would be lost.
  <View aria-live="polite" collapsable={false} {...props} />
);
