import { fakeCall } from '../fake.web';
import type { SystemBars } from './contract';

export const systemBars: SystemBars = { setHidden: fakeCall('systemBars.setHidden') };
