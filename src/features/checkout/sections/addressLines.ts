import type { CheckoutAddress } from '../orderFormValues';

/** The three lines by which a customer knows an address again. */
export const toAddressLines = (
  address: CheckoutAddress,
  getCountryNameByCode: (code: string) => string | undefined,
) => {
  const { firstName, lastName, address1, address2, address3, city, stateCode } = address;
  const country = address.countryCode && getCountryNameByCode(address.countryCode);
  return {
    name: `${firstName} ${lastName}`,
    address: [address1, address2, address3].filter(Boolean).join(', '),
    location: [city, stateCode, country, address.postCode].filter(Boolean).join(', '),
  };
};
