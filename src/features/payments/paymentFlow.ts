import type { DocumentNode, OperationVariables, TypedDocumentNode } from '@apollo/client';

import type { FeatureFlagValues } from '../../base/settings/featureFlagTable';
import type { ToastNotification } from '../../base/toast';
import type { ConfirmOrderInput, ConfirmOrderMutation } from '../../data/commerce/generated';
import type { Language } from '../../i18n/languages';
import type { DraftOrder, SuccessResponse } from '../checkout/draftOrderTypes';
import type { CheckoutAddress, OrderFormValues } from '../checkout/orderFormValues';
import type { OrderInputBuilder } from '../checkout/orderInputBuilder';
import type { PaymentMethod } from './paymentMethods';

/** The part of `CheckoutState` that payment flows use. */
type FlowCheckout = {
  order?: DraftOrder;
  paymentMethods: readonly PaymentMethod[];
  selectedPaymentMethod?: PaymentMethod | null;
  shippingAddress?: CheckoutAddress;
  shippingTotal?: number;
  logPlaceOrderEvent: (result?: undefined, errorMessage?: string) => void;
  refetchPaymentMethods: () => void;
  refetchSavedCards: () => void;
};

/** The order that is being placed. Each member returns its current value. */
export type PaymentFlowContext = {
  readonly values: OrderFormValues;
  readonly checkout: FlowCheckout;
  readonly flags: FeatureFlagValues;
  readonly languageCode: Language;
  readonly customerEmail: string;
  /** Shows a toast above the checkout. */
  notify(toast: ToastNotification): void;
  /**
   * Hides "Loading" while the flow's own sheet is open. Without a sheet, "Loading" covers the checkout during
   * the payment.
   */
  setSheetOpen(isOpen: boolean): void;
};

/**
 * How an attempt to pay ended. "unknown" means that the order or the payment may exist, but the app can't
 * tell.
 */
export type Outcome = 'placed' | 'refused' | 'cancelled' | 'unknown';

/** The step that failed, and why. For the flow's own logs. */
type FlowFailure =
  | { step: 'placing' | 'confirming'; error: unknown }
  /** The shop answered a confirmation without an order. */
  | { step: 'confirming'; result: ConfirmOrderMutation['confirmOrder'] | undefined };

/**
 * What the app knows about a payment before the shop decides on it. Customers who have cancelled may still approve
 * the payment later, such as in the bank's app.
 */
export type PaymentResult = 'paid' | 'refused' | 'cancelled' | 'unknown';

/** The confirmation to send after the payment. If the result is unknown, the shop's refusal doesn't count. */
export type Confirmation = { confirm: ConfirmOrderInput; result: PaymentResult };

/** The mutation that places the order. `read` returns the result from the mutation's answer. */
type Placement<Answer> = {
  mutation: DocumentNode;
  variables: OperationVariables;
  read(data: object): Answer | null | undefined;
};

export const placeWithMutation = <
  Data extends object,
  Variables extends OperationVariables,
  Answer,
>(
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  read: (data: Data) => Answer | null | undefined,
): Placement<Answer> => ({ mutation, variables, read });

/**
 * The steps that differ between payment methods. Every promise must settle: if a sheet or page closes without
 * an answer, return "cancelled".
 */
export type PaymentFlow<Answer = unknown> = {
  /**
   * Returns the payment data for the order, such as a sheet's token. "choose again" means that the customer
   * has to choose another payment method.
   */
  prepare?(order: PaymentFlowContext): Promise<OrderFormValues | 'cancelled' | 'choose again'>;

  /**
   * Set this if `prepare` opens a sheet over the checkout. The order is then checked again, because much may have
   * happened meanwhile.
   */
  opensSheet?: true;

  /** Returns the mutation that places the order. May be called again, with a new draft. */
  place(input: OrderInputBuilder, order: PaymentFlowContext): Placement<Answer>;

  /** Returns the order if the shop has already created it. `pay` is then skipped. */
  findOrder?(answer: Answer): SuccessResponse | null | undefined;

  /**
   * Lets the customer pay, and returns the confirmation to send. Return "refused" only if nothing was paid.
   * If an answer is incomplete, throw an error: the outcome then counts as unknown.
   */
  pay(
    answer: Answer,
    order: PaymentFlowContext,
  ): Promise<Confirmation | Exclude<Outcome, 'placed'>>;

  /**
   * Closes a sheet or page that is still open after the attempt. Errors and delays here don't change the
   * outcome.
   */
  close?(outcome: Outcome, order: PaymentFlowContext): Promise<void>;

  /** Writes the flow's own logs. */
  report?(failure: FlowFailure, order: PaymentFlowContext): void;

  /** When "checkout_place_order_clicked" is logged. With "by itself", the flow calls `logPlaceOrderEvent`. */
  placeOrderEvent: 'when sent' | 'when placed' | 'by itself';

  /** If true, "confirm_order_called" isn't logged. */
  skipsConfirmLog?: true;

  /** If set, only a confirmation with one of these statuses counts as an order. */
  orderStatuses?: readonly string[];
};
