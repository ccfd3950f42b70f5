import type { ViewProps } from 'react-native';

/** For spreading into a view that something else covers for a while: it is neither read out nor pressed. */
export const inertProps = (isCovered: boolean): ViewProps => ({
  'aria-hidden': isCovered,
  // Else phones leave the view out until it is covered, and then move all that it holds.
  collapsable: false,
});
