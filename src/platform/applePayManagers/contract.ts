import type { Subscription } from '../subscription';

/** One of the shell's two ways to Apple's payment sheet, by who charges the card. */
export type ApplePayManager = {
  /** What stands in the sheet; the total has no label of its own. */
  buildPaymentSummaryItems(
    subTotalTitle: string,
    subTotal: number,
    shippingTotalTitle: string,
    shippingTotal: number,
    taxesTitle: string,
    taxes: number,
    total: number,
  ): void;
  buildPaymentRequest(
    merchantIdentifier: string,
    countryCode: string,
    currencyCode: string,
    supportedNetworks?: readonly string[],
  ): void;
  /** Opens the sheet. Answers a JSON text once the customer has agreed; fails with the `code` "cancelled_by_user". */
  paymentRequest(): Promise<string>;
};

export type StripeApplePayManager = ApplePayManager & {
  /** Completes and closes the sheet of an order that has been placed. */
  confirmStripe(clientSecret: string): Promise<unknown>;
  /** The sheet went away while the order was being placed. */
  onDismiss(listener: () => void): Subscription;
};
