import type { ViewProps } from 'react-native';

/**
 * A phone's screen reader stays inside an open sheet, which has a window of its own. But it must not find the
 * content of a closed one, which may still be rendered. `aria-hidden` wouldn't help: on Android,
 * `GestureHandlerRootView` ignores it.
 */
export const dialogProps = (_label: string | undefined, isOpen: boolean): ViewProps => ({
  accessibilityElementsHidden: !isOpen,
  importantForAccessibility: isOpen ? 'auto' : 'no-hide-descendants',
});
