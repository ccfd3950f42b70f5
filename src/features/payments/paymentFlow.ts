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

/** The order that an attempt is about. Everything is read as it is at that moment. */
export type PaymentFlowContext = {
  readonly values: OrderFormValues;
  readonly checkout: FlowCheckout;
  readonly flags: FeatureFlagValues;
  readonly languageCode: Language;
  readonly customerEmail: string;
  /** A toast above the checkout. */
  notify(toast: ToastNotification): void;
  /** "Loading" covers the checkout from the press to the end, except while a sheet of the flow asks the customer. */
  setSheetOpen(isOpen: boolean): void;
};

/** How an attempt ended. "unknown": nobody has judged it, and the order or a payment may exist. */
export type Outcome = 'placed' | 'refused' | 'cancelled' | 'unknown';

/** What went wrong at which step, for the flow's own logs. */
type FlowFailure =
  | { step: 'placing' | 'confirming'; error: unknown }
  /** The shop answered a confirmation without an order. */
  | { step: 'confirming'; result: ConfirmOrderMutation['confirmOrder'] | undefined };

/** What asks the shop for the order. */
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
 * What is particular to one way of paying. `placeOrder` of the checkout drives it: one attempt at a
 * time, from the press until a step ends it. So every promise here settles, also when a sheet or a
 * page goes away without an answer: as "given up".
 */
export type PaymentFlow<Answer = unknown> = {
  /**
   * Brings what pays, such as a sheet's token. The values are written into the order. "choose again": nothing can be
   * paid like this, and the customer chooses another payment method.
   */
  prepare?(order: PaymentFlowContext): Promise<OrderFormValues | 'cancelled' | 'choose again'>;

  /**
   * Its own mutation and what it is sent with. Nothing is sent here: only who sends it knows whether the shop
   * may have acted. It may be asked for twice, with a new draft of the same order. An answer that
   * lacks what is read from it leaves the outcome unknown.
   */
  place(input: OrderInputBuilder, order: PaymentFlowContext): Placement<Answer>;

  /** The order, where the shop has made it at once. */
  findOrder?(answer: Answer): SuccessResponse | null | undefined;

  /**
   * The bank or a hosted page, where the customer pays. The confirmation is sent for it. "refused": shop or
   * provider have said that nothing was paid. A failure counts as "unknown", like an answer that lacks
   * what is needed: the next press must not pay a second time.
   */
  pay(
    answer: Answer,
    order: PaymentFlowContext,
  ): Promise<{ confirm: ConfirmOrderInput } | Exclude<Outcome, 'placed'>>;

  /** Closes a sheet or a page that outlives the confirmation. It decides nothing and has a time limit. */
  close?(outcome: Outcome, order: PaymentFlowContext): Promise<void>;

  /** Its own logs. */
  report?(failure: FlowFailure, order: PaymentFlowContext): void;

  /** When "checkout_place_order_clicked" is logged; "by itself": the flow calls `logPlaceOrderEvent`. */
  placeOrderEvent: 'when sent' | 'when placed' | 'by itself';

  /** "confirm_order_called" is not logged. */
  skipsConfirmLog?: true;

  /** A confirmation with another status is no order; any is one when this is left out. */
  orderStatuses?: readonly string[];
};
