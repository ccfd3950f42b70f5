import { AccessibilityInfo } from 'react-native';

import type { ScreenReader } from './contract';

export const screenReader: ScreenReader = {
  announce: (message) => AccessibilityInfo.announceForAccessibility(message),
  enter: (view) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus'),
};
