import type { BillingDetails } from '../../../platform/cardPayments/contract';
import { toBillingDetails } from '../billingDetails';
import type { AttemptedOrder } from '../paymentFlow';

/** Klarna lends to whoever lives at the shipping address; nothing while address or e-mail are missing. */
export function toKlarnaContact({
  values: { shippingAddress },
  customerEmail,
  flags,
}: Pick<AttemptedOrder, 'values' | 'customerEmail' | 'flags'>): BillingDetails | undefined {
  if (!shippingAddress || !customerEmail) return undefined;
  const name = `${shippingAddress.firstName} ${shippingAddress.lastName}`;
  const { phone, ...contact } = toBillingDetails(name, customerEmail, shippingAddress);
  return flags.isPassingPhoneNumberToKlarnaOmittedEnabled ? contact : { ...contact, phone };
}

/** The same for the confirmation, which wants a text everywhere. */
export const withoutGaps = ({ address, ...contact }: BillingDetails): BillingDetails => ({
  ...contact,
  address: { ...address, state: address?.state ?? '', line2: address?.line2 ?? '' },
});
