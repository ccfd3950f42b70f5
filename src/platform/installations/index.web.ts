import { deviceInfo } from '../deviceInfo';
import { fakeRequest } from '../fake.web';
import type { Installations } from './contract';

export const installations: Installations = {
  getId: fakeRequest('installations.getId', () => `installation-of-${deviceInfo.uniqueId}`),
};
