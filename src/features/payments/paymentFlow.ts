import type { OperationVariables, TypedDocumentNode } from '@apollo/client';

import type { FeatureFlagValues } from '../../base/settings/featureFlagTable';
import type { ToastNotification } from '../../base/toast';
import type { ConfirmOrderInput, ConfirmOrderMutation } from '../../data/commerce/generated';
import type { Language } from '../../i18n/languages';
import type { CheckoutAddress, OrderFormValues } from '../checkout/orderFormValues';
import type { OrderInputBuilder } from '../checkout/orderInputBuilder';
import type { DraftOrder, SuccessResponse } from '../checkout/shopOrder';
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
  setLoadingPlaceOrder: (isLoading: boolean) => void;
  setLoadingStripe: (isLoading: boolean) => void;
  setPaymentMethod: (method?: PaymentMethod | null) => void;
};

/** The order that an attempt is about. Everything is read as it is at that moment. */
export type AttemptedOrder = {
  readonly values: OrderFormValues;
  readonly checkout: FlowCheckout;
  readonly flags: FeatureFlagValues;
  readonly languageCode: Language;
  readonly customerEmail: string;
  /** A toast above the checkout. */
  notify(toast: ToastNotification): void;
  /** The one way to place the order: the attempt knows from it whether the shop may have acted. */
  mutate<Data, Variables extends OperationVariables>(
    mutation: TypedDocumentNode<Data, Variables>,
    variables: Variables,
  ): Promise<Data>;
};

/** How an attempt ended. "unknown": nobody has judged it, and the order or a payment may exist. */
export type Outcome = 'placed' | 'refused' | 'given up' | 'unknown';

/** What went wrong at which step, for the flow's own logs. */
type FlowFailure =
  | { step: 'placing' | 'confirming'; error: unknown }
  /** The shop answered a confirmation without an order. */
  | { step: 'confirming'; result: ConfirmOrderMutation['confirmOrder'] | undefined };

/**
 * What is particular to one way of paying. `placeOrder` of the checkout drives it: one attempt at a
 * time, from the press until a step ends it. So every promise here settles, also when a sheet or a
 * page goes away without an answer: as "given up".
 */
export type PaymentFlow<Answer> = {
  /** Brings what pays, such as a sheet's token. The values are written into the order. */
  prepare?(order: AttemptedOrder): Promise<OrderFormValues | 'given up'>;

  /** Its own mutation, once. It may be called a second time, with a new draft of the same order. Nothing: unknown. */
  send(input: OrderInputBuilder, order: AttemptedOrder): Promise<Answer | null | undefined>;

  /**
   * The bank, a hosted page, or nothing more to do. The confirmation is sent for it. "refused": shop or
   * provider have said that nothing was paid. A failure counts as "unknown", like an answer that lacks
   * what is needed: the next press must not pay a second time.
   */
  finish(
    answer: Answer,
    order: AttemptedOrder,
  ): Promise<
    { placed: SuccessResponse } | { confirm: ConfirmOrderInput } | Exclude<Outcome, 'placed'>
  >;

  /** Closes a sheet or a page that outlives the confirmation. It decides nothing and has a time limit. */
  close?(outcome: Outcome, order: AttemptedOrder): Promise<void>;

  /** Its own logs. */
  report?(failure: FlowFailure, order: AttemptedOrder): void;

  /** When "checkout_place_order_clicked" is logged; "by itself": the flow calls `logPlaceOrderEvent`. */
  placeOrderEvent: 'when sent' | 'when placed' | 'by itself';

  /** A sheet stands above the checkout while it sends: the flow calls `setLoadingPlaceOrder` itself. */
  showsLoadingItself?: true;

  /** "confirm_order_called" is not logged. */
  confirmsQuietly?: true;

  /** A confirmation with another status is no order; any is one when this is left out. */
  orderStatuses?: readonly string[];
};
