import { createInbox } from '../../platform/inbox';
import { openUrl } from '../../platform/openUrl';

export const incomingLinks = createInbox(openUrl.onLink);
