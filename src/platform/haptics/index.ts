import {
  AndroidHaptics,
  impactAsync,
  ImpactFeedbackStyle,
  performAndroidHapticsAsync,
  selectionAsync,
} from 'expo-haptics';
import { Platform } from 'react-native';

import type { HapticKind, Haptics } from './contract';

function play(kind: HapticKind) {
  if (kind === 'impactLight') return impactAsync(ImpactFeedbackStyle.Light);
  return Platform.OS === 'android'
    ? performAndroidHapticsAsync(AndroidHaptics.Clock_Tick)
    : selectionAsync();
}

export const haptics: Haptics = {
  // Ignores errors, because the app also works without vibration.
  trigger: (kind) => void play(kind).catch(() => {}),
};
