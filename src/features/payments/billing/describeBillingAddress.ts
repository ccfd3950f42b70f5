import type { CheckoutAddress } from '../../checkout/orderFormValues';

const join = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ');

/** Three lines. A country whose name isn't known yet is left out. */
export const describeBillingAddress = (
  address: CheckoutAddress,
  getCountryNameByCode: (code: string) => string | undefined,
): string[] => [
  `${address.firstName} ${address.lastName}`,
  join(address.address1, address.address2, address.address3),
  join(address.city, getCountryNameByCode(address.countryCode), address.postCode),
];
