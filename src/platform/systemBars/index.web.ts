import { recorded } from '../standIn.web';
import type { SystemBars } from './contract';

export const systemBars: SystemBars = { setHidden: recorded('systemBars.setHidden') };
