import { AccessibilityInfo, TextInput } from 'react-native';

import type { ScreenReader } from './contract';

export const screenReader: ScreenReader = {
  announce: (message) => AccessibilityInfo.announceForAccessibility(message),
  enter(view) {
    // An input has led it to itself, where something is to be typed at once.
    if (TextInput.State.currentlyFocusedInput()) return;
    AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  },
};
