import { recorded } from '../standIn.web';
import type { Haptics } from './contract';

export const haptics: Haptics = { trigger: recorded('haptics.trigger') };
