import { Platform } from 'react-native';

import type { ApplePay } from './contract';

export const applePay: ApplePay = {
  async isSupported() {
    if (Platform.OS !== 'ios') return false;
    // Imported on demand, because the payment provider's library is large and the first screen doesn't need
    // it.
    const { isPlatformPaySupported } = await import('@stripe/stripe-react-native');
    return isPlatformPaySupported();
  },
};
