import { View, type ViewProps } from 'react-native';

/** Android and browsers read out what appears in it. For iOS, which knows no such thing, it holds a `LiveText`. */
export const LiveRegion = (props: ViewProps) => (
  // A view that draws nothing itself is left out on phones, and its region with it.
  <View aria-live="polite" collapsable={false} {...props} />
);
