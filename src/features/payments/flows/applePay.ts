import { EPaymentMethod } from '../../../base/enums';
import { errorToText } from '../../../base/logs/errorText';
import { ELogsAction, ELogsEndpoint, ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { logDDInfo, logDDWarn } from '../../../base/logs/logs';
import { getNestedField, parseRecord } from '../../../base/logs/unknownRecord';
import { settings } from '../../../base/settings/settings';
import {
  type DraftOrderPriceFragment,
  PlaceOrderApplePayDocument,
  type PlaceOrderApplePayMutation,
} from '../../../data/commerce/generated';
import { i18n } from '../../../i18n/localeSetup';
import {
  firstDataApplePayManager,
  stripeApplePayManager,
} from '../../../platform/applePayManagers';
import type { Subscription } from '../../../platform/subscription';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import type { OrderFormValues } from '../../checkout/orderFormValues';
import { placeWithMutation, type PaymentFlowContext, type PaymentFlow } from '../paymentFlow';
import { authenticateOrder } from '../providerCard/authenticateOrder';

type ApplePayAnswer = NonNullable<PlaceOrderApplePayMutation['placeOrderApplePay']>;

const context = {
  phase: ELogsPhase.CHECKOUT,
  path: ELogsPath.PlaceOrderWithApplePay,
  endpoint: ELogsEndpoint.AG_AP_KORVEL,
  action: ELogsAction.OpenApplePayPaymentController,
};

const isStripe = ({ checkout }: PaymentFlowContext) =>
  checkout.selectedPaymentMethod?.tokenizer?.name === 'stripe';

type Prices = Pick<DraftOrderPriceFragment, 'subTotal' | 'tax' | 'total'>;

const amountOf = (value: number | null | undefined) => Number(value) || 0;

/** The price lines in Apple's payment sheet. */
const summariseForApplePay = (prices: Prices | undefined, shippingTotal: number | undefined) => ({
  subTotalTitle: i18n.t('applePay.subTotalTitle').toUpperCase(),
  subTotal: amountOf(prices?.subTotal),
  shippingTotalTitle: i18n.t('applePay.shippingTotalTitle').toUpperCase(),
  shippingTotal: amountOf(shippingTotal),
  taxesTitle: i18n.t('applePay.taxesTitle').toUpperCase(),
  taxes: amountOf(prices?.tax),
  total: amountOf(prices?.total),
});

/** Opens Apple's payment sheet with the prices that the checkout shows. */
async function openSheet(order: PaymentFlowContext): Promise<string> {
  const { checkout } = order;
  const { selectedPaymentMethod: method, order: draft, shippingAddress } = checkout;
  const [manager, merchantIdentifier] = isStripe(order)
    ? [stripeApplePayManager, settings.stripeMerchantIdentifier]
    : [firstDataApplePayManager, settings.firstdataMerchantIdentifier];

  const summary = summariseForApplePay(draft?.prices, checkout.shippingTotal);
  const tokenizer = method?.tokenizer?.name;
  logDDInfo('ApplePay - buildPaymentSummaryItems', {
    ...context,
    extra: { tokenizer, paymentSummaryItems: { ...summary, merchantIdentifier } },
  });
  manager.buildPaymentSummaryItems(
    summary.subTotalTitle,
    summary.subTotal,
    summary.shippingTotalTitle,
    summary.shippingTotal,
    summary.taxesTitle,
    summary.taxes,
    summary.total,
  );
  manager.buildPaymentRequest(
    merchantIdentifier,
    shippingAddress?.countryCode.toUpperCase() ?? '',
    draft?.currency.code.toUpperCase() ?? '',
    method?.brands?.map(({ name }) => name),
  );
  checkout.logPlaceOrderEvent();
  return manager.paymentRequest();
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** Reads the payment data from the sheet's answer. Errors are logged, so they must not contain this data. */
function readApplePayAnswer(text: string, isStripe: boolean): OrderFormValues {
  const answer = parseRecord(text);
  const paymentMethodId = textOf(answer.paymentMethodId);
  if (isStripe ? !paymentMethodId : Object.keys(answer).length === 0) {
    throw new Error('The payment sheet gave nothing to pay with');
  }
  return {
    paymentMethod: EPaymentMethod.APPLE_PAY,
    creditCardType: textOf(answer.paymentNetwork).toLowerCase(),
    // Stripe needs only the id; the other processor decrypts the whole answer itself.
    token: isStripe ? JSON.stringify({ paymentMethodId }) : text,
  };
}

function reportSheet(error: unknown, { checkout }: PaymentFlowContext) {
  if (getNestedField(error, 'code') === 'cancelled_by_user') {
    void logAppEvent(EventType.UserCancelledApplePay);
    return;
  }
  const tokenizer = checkout.selectedPaymentMethod?.tokenizer?.name;
  logDDWarn('ApplePay error', {
    ...context,
    errorType: errorToText(error),
    extra: { tokenizer, error, order: checkout.order },
  });
  void logAppEvent(EventType.CancelApplePay);
}

/** Each press creates a new flow, because the flow remembers whether its sheet has been closed. */
export function createApplePayFlow(): PaymentFlow<ApplePayAnswer> {
  let isDismissed = false;
  let dismissal: Subscription | undefined;
  /** After the order, `close` needs this client secret to complete Apple's payment sheet. */
  let closingSecret: string | undefined;

  return {
    placeOrderEvent: 'by itself',
    opensSheet: true,

    async prepare(order) {
      const { values, checkout } = order;
      const { tokenizer, processor } = checkout.selectedPaymentMethod ?? {};
      order.setSheetOpen(true);
      const answer = await openSheet(order)
        .then((text) => readApplePayAnswer(text, isStripe(order)))
        .catch((error: unknown) => reportSheet(error, order));
      if (!answer) return 'cancelled';

      // Covers the pay button with "Loading" before the sheet closes.
      order.setSheetOpen(false);
      if (isStripe(order)) {
        dismissal = stripeApplePayManager.onDismiss(() => {
          isDismissed = true;
        });
      }
      return {
        ...answer,
        billingAddress: values.billingAddress ?? values.shippingAddress,
        tokenizer: tokenizer?.name ?? '',
        paymentProcessor: processor?.id ?? '',
      };
    },

    place(input, order) {
      const placeOrderApplePayRequestParam = isStripe(order)
        ? input.buildStripeApplePayOrderInput()
        : input.buildFirstDataApplePayOrderInput();
      return placeWithMutation(
        PlaceOrderApplePayDocument,
        { placeOrderApplePayRequestParam },
        ({ placeOrderApplePay }) => placeOrderApplePay,
      );
    },

    findOrder({ successResponse }) {
      const { action, stripe } = successResponse?.data ?? {};
      if (action === 'stripe_close_apple_pay_sheet') closingSecret = stripe?.clientSecret ?? '';
      return action === 'use_stripe_sdk' ? undefined : successResponse;
    },

    async pay({ successResponse }, order) {
      if (!successResponse) {
        logDDWarn('Unexpected handlePlaceOrderApplePaySuccess error', context);
        throw new Error('The shop answered without an order');
      }
      const { orderUuid, stripe } = successResponse.data ?? {};
      return authenticateOrder(order, orderUuid, stripe?.clientSecret);
    },

    async close(outcome) {
      dismissal?.remove();
      if (outcome !== 'placed' || closingSecret === undefined || isDismissed) return;
      await stripeApplePayManager
        .confirmStripe(closingSecret)
        .catch(() => void logAppEvent(EventType.CancelApplePay));
    },
  };
}
