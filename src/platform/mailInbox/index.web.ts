import { asked } from '../standIn.web';
import type { MailInbox } from './contract';

export const mailInbox: MailInbox = { open: asked('mailInbox.open', () => undefined) };
