import type { AccessibilityInfo } from 'react-native';

type SeenView = Parameters<typeof AccessibilityInfo.sendAccessibilityEvent>[0];

export type ScreenReader = {
  /** Announces something that no text on the screen says, after the current announcement. */
  announce(message: string): void;
  /** Moves the screen reader to a view, which it then reads out. Returns false if it stays where it is. */
  focus(view: SeenView): boolean;
};
