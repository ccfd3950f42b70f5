import type { ViewProps } from 'react-native';

/** Returns props for a view that is covered for a while: screen readers can't read or press it then. */
export const inertProps = (isCovered: boolean): ViewProps => ({
  'aria-hidden': isCovered,
  // If React Native flattened this view, covering it would move all of its children to a new native parent.
  collapsable: false,
});
