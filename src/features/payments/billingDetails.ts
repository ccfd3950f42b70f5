import type { BillingDetails } from '../../platform/cardPayments/contract';
import type { CheckoutAddress } from '../checkout/orderFormValues';

/** Who pays, as the card-payment provider wants to know it. */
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
