/** The local shop plays every outside host, so that nothing leaves the machine. */
export const outsideAddress = (address: string): string =>
  address.replace(/^https?:\/\//i, `${globalThis.location?.origin ?? ''}/@web/`);
