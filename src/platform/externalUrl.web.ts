/** In browsers, the local shop plays all external hosts, so that no request leaves the machine. */
export const externalUrl = (url: string): string =>
  url.replace(/^https?:\/\//i, `${globalThis.location?.origin ?? ''}/@web/`);
