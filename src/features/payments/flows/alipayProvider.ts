import { errorToText } from '../../../base/logs/errorText';
import { ELogsEndpoint, ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { logDDInfo, logDDWarn } from '../../../base/logs/logs';
import {
  PlaceOrderAlipayDocument,
  type PlaceOrderAlipayMutation,
} from '../../../data/commerce/generated';
import { cardPayments } from '../../../platform/cardPayments';
import { monitoring } from '../../../platform/monitoring';
import { toBillingDetails } from '../billingDetails';
import { findPaymentResult } from '../findPaymentResult';
import {
  placeWithMutation,
  type PaymentFlow,
  type PaymentFlowContext,
  type PaymentResult,
} from '../paymentFlow';
import { ConfirmOrderAlipayParamsPath } from '../paymentPages';
import { withProviderTimeout } from '../withProviderTimeout';
import { prepareRedirectPayment } from './redirectPayment';

type Redirect = NonNullable<
  NonNullable<PlaceOrderAlipayMutation['placeOrderAlipay']>['redirectResponse']
>;

const context = {
  phase: ELogsPhase.CHECKOUT,
  path: ELogsPath.ConfirmOrderAliPay,
  endpoint: ELogsEndpoint.AG_AP_KORVEL,
};

const tokenizerOf = ({ checkout }: PaymentFlowContext) =>
  checkout.selectedPaymentMethod?.tokenizer?.name;

const logFailure = (errorType: string, order: PaymentFlowContext) =>
  logDDInfo('Alipay Stripe - error confirming order', {
    ...{ ...context, errorType, extra: { tokenizer: tokenizerOf(order) } },
  });

/** Alipay through the card-payment provider, which opens Alipay and brings the customer back. */
export const alipayProviderFlow: PaymentFlow<Redirect> = {
  placeOrderEvent: 'when sent',
  orderStatuses: ['success', 'degradedSuccess'],

  async prepare(order) {
    const { values, customerEmail } = order;
    const billingAddress = values.billingAddress ?? values.shippingAddress;
    const contact = toBillingDetails('', customerEmail, billingAddress);
    const brought = await prepareRedirectPayment('Alipay', contact, order);
    return 'values' in brought ? { billingAddress, ...brought.values } : 'choose again';
  },

  place: (input) =>
    placeWithMutation(
      PlaceOrderAlipayDocument,
      { placeOrderAlipayRequestParam: input.buildStripeAlipayOrderInput() },
      ({ placeOrderAlipay }) => placeOrderAlipay?.redirectResponse,
    ),

  async pay({ data }, order) {
    const { checkout, languageCode } = order;
    const { action, orderUuid, payload } = data ?? {};
    // Without `orderUuid`, the app couldn't confirm the order after the payment.
    if (action !== 'use_stripe_sdk_for_alipay_redirect' || !orderUuid) {
      logFailure(String(action), order);
      throw new Error('There is nothing to be paid through Alipay');
    }
    const clientSecret = payload?.stripe?.clientSecret ?? '';
    const { status, error } = await withProviderTimeout(
      'paying',
      cardPayments.confirmRedirectPayment('Alipay', clientSecret),
    );
    if (error?.code === 'Canceled') {
      monitoring.addAction('AlipayStripe', { canceled: 1 });
      return 'cancelled';
    }
    // Alipay hasn't decided on a payment with another status yet.
    let result: PaymentResult = status === 'Succeeded' ? 'paid' : 'unknown';
    if (error || !status) {
      const message = error?.message ?? 'The provider knows of no payment';
      logFailure(message, order);
      result = await findPaymentResult('alipay', clientSecret);
      if (result !== 'paid') return result;
    }
    return {
      confirm: {
        baseParams: {
          isSuccess: result === 'paid',
          languageCode,
          paymentMethod: checkout.selectedPaymentMethod?.name ?? '',
          uuid: orderUuid,
        },
        alipayParams: {
          path: ConfirmOrderAlipayParamsPath.Stripe,
          stripeParams: { tokenizer: 'stripe' },
        },
      },
      result,
    };
  },

  report(failure, order) {
    if ('error' in failure) {
      logFailure(errorToText(failure.error), order);
      return;
    }
    const extra = { status: failure.result?.status, tokenizer: tokenizerOf(order) };
    logDDWarn('Unexpected confirmPlaceOrderWithStripe error', { ...context, extra });
    logFailure(String(failure.result?.successResponse?.status), order);
  },
};
