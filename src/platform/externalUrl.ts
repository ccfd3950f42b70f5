/** The URL at which this device reaches an external service. */
export const externalUrl = (url: string): string => url;
