import type { ViewProps } from 'react-native';

/**
 * Hides a closed sheet from phones' screen readers, because its content may still be rendered. `aria-hidden`
 * isn't enough: on Android, `GestureHandlerRootView` ignores it.
 */
export const dialogProps = (_label: string | undefined, isOpen: boolean): ViewProps => ({
  accessibilityElementsHidden: !isOpen,
  importantForAccessibility: isOpen ? 'auto' : 'no-hide-descendants',
});
