/** The address at which this device reaches an outside service. */
export const externalUrl = (url: string): string => url;
