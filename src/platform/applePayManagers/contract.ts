import type { Subscription } from '../subscription';

/** Opens Apple's payment sheet. The native shell has one manager for each provider that charges the card. */
export type ApplePayManager = {
  /** Sets the lines of the payment sheet. Only the total has no title. */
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
  /**
   * Opens the sheet. Resolves with a JSON text; rejects with the `code` "cancelled_by_user" if the customer
   * cancels.
   */
  paymentRequest(): Promise<string>;
};

export type StripeApplePayManager = ApplePayManager & {
  /** Completes the payment of a placed order, and closes the sheet. */
  confirmStripe(clientSecret: string): Promise<unknown>;
  /** Calls `listener` if the sheet closes while the order is being placed. */
  onDismiss(listener: () => void): Subscription;
};
