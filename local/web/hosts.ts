import { hostedCards } from './hostedCards/hostedCards';
import { ordinaryPage } from './ordinaryPage';
import type { WebHost } from './webContent';

/** Who plays which outside host: a file for each. All others have one plain page. */
const hosts: Record<string, WebHost> = {
  'cards.korvel.example': hostedCards,
};

export const hostFor = (hostname: string): WebHost => hosts[hostname] ?? ordinaryPage;
