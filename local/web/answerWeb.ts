import type { CommerceState } from '../commerce/commerceState';
import { hostFor } from './hosts';

/** An outside address without its scheme, as the browser's web view asks for it. */
export function answerWeb(state: CommerceState, place: string, query: string, form: string) {
  const url = new URL(`https://${place}${query}`);
  const content = hostFor(url.hostname)({ url, form: new URLSearchParams(form) }, state);
  return typeof content === 'string'
    ? { type: 'text/html; charset=utf-8', body: content }
    : content;
}
