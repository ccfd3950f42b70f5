import type { BillingDetails } from '../../platform/cardPayments/contract';
import type { CheckoutAddress } from '../checkout/orderFormValues';

/** Converts the payer's data into the format of the card-payment provider. */
export const toBillingDetails = (
  name: string,
  email: string,
  address: CheckoutAddress | undefined,
): BillingDetails => ({
  name,
  email,
  phone: address?.phone,
  address: {
    city: address?.city,
    state: address?.stateCode ?? undefined,
    country: address?.countryCode,
    line1: address?.address1,
    line2: address?.address2,
    postalCode: address?.postCode,
  },
});
