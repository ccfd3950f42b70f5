import type { ViewProps } from 'react-native';

/**
 * Spread them into a view that is covered for a while: screen readers then neither read it out nor press it.
 */
export const inertProps = (isCovered: boolean): ViewProps => ({
  'aria-hidden': isCovered,
  // Otherwise React Native flattens the view until it is covered, and then has to move all of its children.
  collapsable: false,
});
