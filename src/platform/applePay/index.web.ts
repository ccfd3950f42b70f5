import { fakeRequest } from '../fake.web';
import { switches } from '../switches.web';
import type { ApplePay } from './contract';

export const applePay: ApplePay = {
  isSupported: fakeRequest('applePay.isSupported', () => switches.current.platform === 'ios'),
};
