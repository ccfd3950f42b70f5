import type { ViewProps } from 'react-native';

/**
 * A sheet in a window of its own keeps screen readers of phones in it. A closed one may hold its content still,
 * which they shall not find. The gesture handler's root knows no `aria-hidden` on Android.
 */
export const dialogProps = (_label: string | undefined, isOpen: boolean): ViewProps => ({
  accessibilityElementsHidden: !isOpen,
  importantForAccessibility: isOpen ? 'auto' : 'no-hide-descendants',
});
