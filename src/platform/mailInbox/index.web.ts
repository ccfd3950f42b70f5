import { fakeRequest } from '../fake.web';
import type { MailInbox } from './contract';

export const mailInbox: MailInbox = { open: fakeRequest('mailInbox.open', () => undefined) };
