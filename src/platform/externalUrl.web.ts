/** The local shop plays every outside host, so that nothing leaves the machine. */
export const externalUrl = (url: string): string =>
  url.replace(/^https?:\/\//i, `${globalThis.location?.origin ?? ''}/@web/`);
