import type { DocumentNode, OperationVariables, TypedDocumentNode } from '@apollo/client';

import type { FeatureFlagValues } from '../../base/settings/featureFlagTable';
import type { ToastNotification } from '../../base/toast';
import type { ConfirmOrderInput, ConfirmOrderMutation } from '../../data/commerce/generated';
import type { Language } from '../../i18n/languages';
import type { CheckoutAddress, OrderFormValues } from '../checkout/orderFormValues';
import type { OrderInputBuilder } from '../checkout/orderInputBuilder';
import type { DraftOrder, SuccessResponse } from '../checkout/draftOrderTypes';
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
   * Hides "Loading" while the flow's own sheet is open. Otherwise, "Loading" covers the checkout during the
   * payment.
   */
  setSheetOpen(isOpen: boolean): void;
};

/** How an attempt ended. "unknown": no answer has decided it, and the order or a payment may exist. */
export type Outcome = 'placed' | 'refused' | 'cancelled' | 'unknown';

/** The step that failed, and why. For the flow's own logs. */
type FlowFailure =
  | { step: 'placing' | 'confirming'; error: unknown }
  /** The shop answered a confirmation without an order. */
  | { step: 'confirming'; result: ConfirmOrderMutation['confirmOrder'] | undefined };

/** The mutation that places the order. `read` takes the result out of its answer. */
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
 * The steps that differ between payment methods. The checkout's `placeOrder` runs them, one attempt at a
 * time. Every promise here must settle: with "cancelled" if a sheet or page closes without an answer.
 */
export type PaymentFlow<Answer = unknown> = {
  /**
   * Returns the payment data, such as a sheet's token, which is written into the order. "choose again": this
   * method can't be used, and the customer has to choose another one.
   */
  prepare?(order: PaymentFlowContext): Promise<OrderFormValues | 'cancelled' | 'choose again'>;

  /**
   * Returns the mutation and its variables, but sends nothing: only `placeOrder` knows whether the shop may
   * have acted. It may be called twice, with a new draft of the same order. If `read` finds no result in the
   * answer, the outcome is unknown.
   */
  place(input: OrderInputBuilder, order: PaymentFlowContext): Placement<Answer>;

  /** The order, if the shop has created it at once. */
  findOrder?(answer: Answer): SuccessResponse | null | undefined;

  /**
   * Opens the bank's check or the payment page, and returns the confirmation to send. "refused": the shop or
   * the provider says that nothing was paid. If this throws, or the answer is incomplete, the outcome is
   * unknown, so that the next press can't pay twice.
   */
  pay(
    answer: Answer,
    order: PaymentFlowContext,
  ): Promise<{ confirm: ConfirmOrderInput } | Exclude<Outcome, 'placed'>>;

  /**
   * Closes a sheet or page that is still open after the confirmation. It can't change the outcome, and has a
   * time limit.
   */
  close?(outcome: Outcome, order: PaymentFlowContext): Promise<void>;

  /** Writes the flow's own logs. */
  report?(failure: FlowFailure, order: PaymentFlowContext): void;

  /** When "checkout_place_order_clicked" is logged; "by itself": the flow calls `logPlaceOrderEvent`. */
  placeOrderEvent: 'when sent' | 'when placed' | 'by itself';

  /** If true, "confirm_order_called" isn't logged. */
  skipsConfirmLog?: true;

  /** If set, only a confirmation with one of these statuses counts as an order. */
  orderStatuses?: readonly string[];
};
