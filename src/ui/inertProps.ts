import type { ViewProps } from 'react-native';

/** Returns props for a view that is covered for a while: screen readers can't read or press it then. */
export const inertProps = (isCovered: boolean): ViewProps => ({
  'aria-hidden': isCovered,
  // Otherwise React Native flattens the view until it is covered, and then has to move all of its children.
  collapsable: false,
});
