import type { CommerceState } from '../commerce/commerceState';

type WebRequest = {
  /** The page's URL on the real internet, not on the local shop. */
  url: URL;
  /** The fields of a posted form. */
  form: URLSearchParams;
};

/** A page's HTML, or another file that the page loads. */
type WebContent = string | { type: string; body: string };

/** Answers in place of one outside host. Undefined means that the host has no such page. */
export type WebHost = (request: WebRequest, state: CommerceState) => WebContent | undefined;
