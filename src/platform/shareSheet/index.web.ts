import { asked } from '../standIn.web';
import type { ShareSheet } from './contract';

export const shareSheet: ShareSheet = { open: asked('shareSheet.open', () => undefined) };
