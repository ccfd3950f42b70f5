import type { ViewProps } from 'react-native';

/** Returns props for a view that is covered for a while: screen readers can't read or press it then. */
export const inertProps = (isCovered: boolean): ViewProps => ({
  'aria-hidden': isCovered,
  // Keeps the children in the same native view when `aria-hidden` changes.
  collapsable: false,
});
