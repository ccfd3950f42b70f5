/*
 * Pays for one checkout through Apple's payment sheet, using one of two platform managers chosen
 * by the tokenizer of the selected payment method. `prepare` opens the sheet and turns its text
 * into order values, `send` places the order with the input that fits the same processor, and
 * `finish` sorts the shop's answer into placed or still to be confirmed. `close` then drops the
 * dismissal listener and, where the shop asked for it, completes the Stripe sheet. The variables
 * in the closure carry the sheet's state from step to step, so each press needs a road of its own.
 */
import { errorToText } from '../../../base/logs/errorText';
import { fieldAt } from '../../../base/logs/fields';
import { ELogsAction, ELogsEndpoint, ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { logDDInfo, logDDWarn } from '../../../base/logs/logs';
import { settings } from '../../../base/settings/settings';
import {
  PlaceOrderApplePayDocument,
  type PlaceOrderApplePayMutation,
} from '../../../data/commerce/generated';
import {
  firstDataApplePayManager,
  stripeApplePayManager,
} from '../../../platform/applePayManagers';
import type { Subscription } from '../../../platform/subscription';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import type { AttemptedOrder, PaymentRoad } from '../paymentRoad';
import { authenticateOrder } from '../providerCard/authenticateOrder';
import { readApplePayAnswer } from './applePayAnswer';
import { summariseForApplePay } from './applePaySummary';

type ApplePayAnswer = NonNullable<PlaceOrderApplePayMutation['placeOrderApplePay']>;

const context = {
  phase: ELogsPhase.CHECKOUT,
  path: ELogsPath.PlaceOrderWithApplePay,
  endpoint: ELogsEndpoint.AG_AP_KORVEL,
  action: ELogsAction.OpenApplePayPaymentController,
};

const isOfStripe = ({ checkout }: AttemptedOrder) =>
  checkout.selectedPaymentMethod?.tokenizer?.name === 'stripe';

/** Opens Apple's sheet with what the customer sees in the checkout. */
async function openSheet(order: AttemptedOrder): Promise<string> {
  const { checkout } = order;
  const { selectedPaymentMethod: method, order: draft, shippingAddress } = checkout;
  // Manager and merchant identifier are picked as a pair. Any tokenizer other than 'stripe', even
  // a missing one, leads to the second pair.
  const [manager, merchantIdentifier] = isOfStripe(order)
    ? [stripeApplePayManager, settings.stripeMerchantIdentifier]
    : [firstDataApplePayManager, settings.firstdataMerchantIdentifier];

  const summary = summariseForApplePay(draft?.prices, checkout.shippingTotal);
  const tokenizer = method?.tokenizer?.name;
  logDDInfo('ApplePay - buildPaymentSummaryItems', {
    ...context,
    extra: { tokenizer, paymentSummaryItems: { ...summary, merchantIdentifier } },
  });
  // The manager gets the amounts only here. Neither of the two later calls passes them, so this
  // has to come before the sheet is requested.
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
  // The road declares its event as 'by itself', so it is logged here, before the sheet opens. It
  // therefore also counts customers who cancel the sheet.
  checkout.logPlaceOrderEvent();
  return manager.paymentRequest();
}

/**
 * Sorts the failures: a cancel by the customer leaves just an analytics event, anything else a
 * warning as well. It returns nothing in both cases, which `prepare` takes as having no answer.
 */
function reportSheet(error: unknown, { checkout }: AttemptedOrder) {
  if (fieldAt(error, 'code') === 'cancelled_by_user') {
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

/** Apple Pay, for one press: the sheet may go away at any moment until the order is placed. */
export function createApplePayRoad(): PaymentRoad<ApplePayAnswer> {
  // Set by the dismissal listener and never reset. `send` and `close` read it to learn whether the
  // sheet is still open.
  let isDismissed = false;
  let dismissal: Subscription | undefined;
  /** With it the sheet that is still open is completed. */
  let closingSecret: string | undefined;

  return {
    placeOrderEvent: 'by itself',
    showsLoadingItself: true,

    async prepare(order) {
      const { values, checkout } = order;
      const { tokenizer, processor } = checkout.selectedPaymentMethod ?? {};
      // The catch follows the then, so an answer that `readApplePayAnswer` rejects is reported
      // like a sheet that failed, and both end in 'given up'.
      const answer = await openSheet(order)
        .then((text) => readApplePayAnswer(text, isOfStripe(order)))
        .catch((error: unknown) => reportSheet(error, order));
      if (!answer) return 'given up';

      if (isOfStripe(order)) {
        // Registered only after the sheet has answered. If the sheet goes away while the order is
        // under way, the checkout has to show the loading state instead.
        dismissal = stripeApplePayManager.onDismiss(() => {
          isDismissed = true;
          checkout.setLoadingPlaceOrder(true);
        });
      }
      return {
        ...answer,
        billingAddress: values.billingAddress ?? values.shippingAddress,
        tokenizer: tokenizer?.name ?? '',
        paymentProcessor: processor?.id ?? '',
      };
    },

    async send(input, order) {
      const isStripe = isOfStripe(order);
      // The other sheet closes by itself once the customer has agreed.
      if (!isStripe || isDismissed) order.checkout.setLoadingPlaceOrder(true);
      const data = await order.mutate(PlaceOrderApplePayDocument, {
        placeOrderApplePayRequestParam: isStripe
          ? input.buildStripeApplePayOrderInput()
          : input.buildFirstDataApplePayOrderInput(),
      });
      return data.placeOrderApplePay;
    },

    async finish({ successResponse }, order) {
      if (!successResponse) {
        logDDWarn('Unexpected handlePlaceOrderApplePaySuccess error', context);
        throw new Error('The shop answered without an order');
      }
      const { action, orderUuid, stripe } = successResponse.data ?? {};
      // The customer must still authenticate, so the order goes on to confirmation and does not
      // count as placed yet.
      if (action === 'use_stripe_sdk') {
        return { confirm: await authenticateOrder(order, orderUuid, stripe?.clientSecret) };
      }
      // The secret is only kept here. `close` uses it once the outcome is known.
      if (action === 'stripe_close_apple_pay_sheet') closingSecret = stripe?.clientSecret ?? '';
      return { placed: successResponse };
    },

    async close(outcome, { checkout }) {
      // The listener goes first, so completing the sheet below can't switch the loading state on
      // again.
      dismissal?.remove();
      checkout.setLoadingPlaceOrder(false);
      // Only a placed order whose answer asked for it completes the sheet, and only if the
      // customer hasn't dismissed it. A failure to do so is logged and swallowed, because the
      // order already stands.
      if (outcome !== 'placed' || closingSecret === undefined || isDismissed) return;
      await stripeApplePayManager
        .confirmStripe(closingSecret)
        .catch(() => void logAppEvent(EventType.CancelApplePay));
    },
  };
}
