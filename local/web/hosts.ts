import { alipay } from './alipay';
import { hostedCards } from './hostedCards/hostedCards';
import { klarnaMessages } from './klarnaMessages';
import { ordinaryPage } from './ordinaryPage';
import { paypal } from './paypal';
import type { WebHost } from './webContent';

/** Who plays which outside host: a file for each. All others have one plain page. */
const hosts: Record<string, WebHost> = {
  'alipay.example': alipay,
  'cards.korvel.example': hostedCards,
  'messaging.korvel.example': klarnaMessages,
  'paypal.example': paypal,
};

export const hostFor = (hostname: string): WebHost => hosts[hostname] ?? ordinaryPage;
