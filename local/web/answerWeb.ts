import type { CommerceState } from '../commerce/commerceState';
import { alipay } from './alipay';
import { hostedCards } from './hostedCards/hostedCards';
import { klarnaMessages } from './klarnaMessages';
import { ordinaryPage } from './ordinaryPage';
import { paypal } from './paypal';
import type { WebHost } from './webContent';

/** The outside hosts that the local shop imitates. All others show the same plain page. */
const hosts: Record<string, WebHost> = {
  'alipay.example': alipay,
  'cards.korvel.example': hostedCards,
  'messaging.korvel.example': klarnaMessages,
  'paypal.example': paypal,
};

/**
 * Answers for an outside host. `place` is the URL without its scheme, as the browser's web view requests it.
 */
export function answerWeb(state: CommerceState, place: string, query: string, form: string) {
  const url = new URL(`https://${place}${query}`);
  const play = hosts[url.hostname] ?? ordinaryPage;
  const content = play({ url, form: new URLSearchParams(form) }, state);
  return typeof content === 'string'
    ? { type: 'text/html; charset=utf-8', body: content }
    : content;
}
