import type { AccessibilityInfo } from 'react-native';

type SeenView = Parameters<typeof AccessibilityInfo.sendAccessibilityEvent>[0];

export type ScreenReader = {
  /** Says what no text on the screen does, after what it is saying. */
  announce(message: string): void;
  /** Leads it to a view, which it then reads out. */
  focus(view: SeenView): void;
};
