import { fakeCall } from '../fake.web';
import type { Haptics } from './contract';

export const haptics: Haptics = { trigger: fakeCall('haptics.trigger') };
