import { Share } from 'react-native';

import type { ShareSheet } from './contract';

export const shareSheet: ShareSheet = {
  async open(shared) {
    await Share.share(shared);
  },
};
