import { NativeModules, Platform, StatusBar } from 'react-native';

import type { SystemBars } from './contract';

// Older shells don't have this module. There, the navigation bar stays.
const immersiveMode: { on(): void; off(): void } | undefined = NativeModules.ImmersiveMode;

export const systemBars: SystemBars = {
  setHidden(isHidden) {
    if (Platform.OS === 'android' && immersiveMode) {
      if (isHidden) immersiveMode.on();
      else immersiveMode.off();
    } else {
      StatusBar.setHidden(isHidden, 'fade');
    }
  },
};
