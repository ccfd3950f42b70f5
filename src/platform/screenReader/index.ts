import { AccessibilityInfo, TextInput } from 'react-native';

import type { ScreenReader } from './contract';

export const screenReader: ScreenReader = {
  // Without `queue`, VoiceOver would interrupt the current announcement. Android always waits.
  announce: (message) =>
    AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue: true }),
  focus(view) {
    // If an input has the focus, the screen reader stays there, so that the customer can type at once.
    if (TextInput.State.currentlyFocusedInput()) return false;
    AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
    return true;
  },
};
