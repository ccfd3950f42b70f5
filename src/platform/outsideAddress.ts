/** The address at which this device reaches an outside service. */
export const outsideAddress = (address: string): string => address;
