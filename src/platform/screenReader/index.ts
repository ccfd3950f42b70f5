import { AccessibilityInfo, TextInput } from 'react-native';

import type { ScreenReader } from './contract';

export const screenReader: ScreenReader = {
  // VoiceOver would break off what it is saying; Android always waits.
  announce: (message) =>
    AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue: true }),
  focus(view) {
    // An input has led it to itself, where something is to be typed at once.
    if (TextInput.State.currentlyFocusedInput()) return;
    AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  },
};
