import { ELogsEndpoint, ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { logDDWarn } from '../../../base/logs/logs';
import { Variant } from '../../../base/toast';
import {
  PlaceOrderCreditDocument,
  type PlaceOrderCreditMutation,
} from '../../../data/commerce/generated';
import { i18n } from '../../../i18n/localeSetup';
import { placeWithMutation, type PaymentFlowContext, type PaymentFlow } from '../paymentFlow';
import { authenticateOrder } from '../providerCard/authenticateOrder';

type CardAnswer = NonNullable<PlaceOrderCreditMutation['placeOrderCredit']>;

const placing = {
  phase: ELogsPhase.CHECKOUT,
  path: ELogsPath.PlaceOrderCredit,
  endpoint: ELogsEndpoint.AG_AP_KORVEL,
};

/** If `isDraftOrderCCExtraCheckEnabled` is on, stops an order that lacks a card token or a payment method. */
function checkCard({ values, checkout, flags, notify }: PaymentFlowContext) {
  const { selectedPaymentMethod, paymentMethods } = checkout;
  if (!flags.isDraftOrderCCExtraCheckEnabled) return {};
  if (values.token && selectedPaymentMethod) return {};

  const missingParameter = values.token ? 'selectedPaymentMethod' : 'paymentToken';
  const message = i18n.t('error.internalError');
  logDDWarn('placeOrderWithCredit should not be called', {
    phase: ELogsPhase.CHECKOUT,
    extra: { query: 'doPlaceOrderCredit', selectedPaymentMethod, missingParameter },
  });
  checkout.logPlaceOrderEvent(undefined, message);
  if (flags.isDraftOrderCCCleanupPaymentMethod && paymentMethods.length === 0) {
    const tokenizer = selectedPaymentMethod?.tokenizer?.name;
    logDDWarn('refetchPaymentMethods in placeOrderWithCredit needed', {
      ...placing,
      extra: { selectedPaymentMethod, missingParameter, tokenizer },
    });
    checkout.refetchPaymentMethods();
  }
  notify({ variant: Variant.ERROR, message, ctaTitle: i18n.t('toast.dismiss') });
  return flags.isDraftOrderCCCleanupPaymentMethod ? 'choose again' : 'cancelled';
}

/** Pays with a new or a saved card. */
export const cardFlow: PaymentFlow<CardAnswer> = {
  placeOrderEvent: 'when placed',

  prepare: async (order) => checkCard(order),

  place(input, { values, checkout }) {
    const { tokenizer } = checkout.selectedPaymentMethod ?? {};
    // Saved cards have a token of HPCI, even if Stripe reads new cards.
    const isOfProvider = tokenizer?.name === 'stripe' && !values.savedCardId;
    const placeOrderCreditRequestParam = isOfProvider
      ? input.buildStripeCreditOrderInput()
      : input.buildFirstDataCreditOrderInput();
    return placeWithMutation(
      PlaceOrderCreditDocument,
      { placeOrderCreditRequestParam },
      ({ placeOrderCredit }) => placeOrderCredit,
    );
  },

  findOrder: ({ successResponse, requiresActionResponse }) =>
    requiresActionResponse ? undefined : successResponse,

  async pay({ requiresActionResponse }, order) {
    const { action, orderUuid, stripe } = requiresActionResponse?.data ?? {};
    if (action !== 'use_stripe_sdk') throw new Error(`The shop asked for "${action}"`);
    return authenticateOrder(order, orderUuid, stripe?.clientSecret);
  },

  /** The shop may have saved the new card with the order. */
  close: async (_outcome, { checkout }) => checkout.refetchSavedCards(),

  report(failure) {
    if (!('result' in failure)) return;
    const message = 'Unexpected handlePlaceOrderCreditSuccess error';
    logDDWarn(message, { ...placing, extra: { orderData: failure.result } });
  },
};
