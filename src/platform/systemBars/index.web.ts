import { told } from '../standIn.web';
import type { SystemBars } from './contract';

export const systemBars: SystemBars = { setHidden: told('systemBars.setHidden') };
