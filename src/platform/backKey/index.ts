import { BackHandler } from 'react-native';

import type { BackKey } from './contract';

export const backKey: BackKey = {
  addListener: (listener) => BackHandler.addEventListener('hardwareBackPress', listener),
};
