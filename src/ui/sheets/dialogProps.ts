import type { FocusEvent, ViewProps } from 'react-native';

const stopPropagation = (event: FocusEvent) => event.stopPropagation();

/**
 * Hides a closed sheet from phones' screen readers, because its content may still be rendered. `aria-hidden`
 * isn't enough: on Android, `GestureHandlerRootView` ignores it. The scroll view of the screen below must not
 * follow the focus in the sheet.
 */
export const dialogProps = (_label: string | undefined, isOpen: boolean): ViewProps => ({
  accessibilityElementsHidden: !isOpen,
  importantForAccessibility: isOpen ? 'auto' : 'no-hide-descendants',
  onFocus: stopPropagation,
  onBlur: stopPropagation,
});
