import { Linking } from 'react-native';

import type { OpenUrl } from './contract';
import { toOpenableUrl } from './toOpenableUrl';

export const openUrl: OpenUrl = {
  canOpen: (url) => Linking.canOpenURL(url),
  async open(url) {
    await Linking.openURL(toOpenableUrl(url));
  },
  initialLink: () => Linking.getInitialURL(),
  onLink: (listener) => Linking.addEventListener('url', ({ url }) => listener(url)),
};
