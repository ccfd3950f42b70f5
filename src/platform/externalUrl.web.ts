/** In browsers, the local shop answers in place of all external hosts: no request leaves the machine. */
export const externalUrl = (url: string): string =>
  url.replace(/^https?:\/\//i, `${globalThis.location?.origin ?? ''}/@web/`);
