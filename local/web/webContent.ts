import type { CommerceState } from '../commerce/commerceState';

type WebRequest = {
  /** The address as the outside world knows it. */
  url: URL;
  /** What a form has posted. */
  form: URLSearchParams;
};

/** A page's text, or another file that a page loads. */
type WebContent = string | { type: string; body: string };

/** Plays one outside host. Without an answer, the address doesn't exist there. */
export type WebHost = (request: WebRequest, state: CommerceState) => WebContent | undefined;
