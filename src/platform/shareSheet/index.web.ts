import { fakeRequest } from '../fake.web';
import type { ShareSheet } from './contract';

export const shareSheet: ShareSheet = { open: fakeRequest('shareSheet.open', () => undefined) };
