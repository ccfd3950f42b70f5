import { EPaymentMethod } from '../../../base/enums';
import { errorForLog } from '../../../base/logs/errorText';
import { ELogsEndpoint, ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { logDDError, logDDWarn } from '../../../base/logs/logs';
import {
  PlaceOrderPayPalDocument,
  type PlaceOrderPayPalMutation,
} from '../../../data/commerce/generated';
import { i18n } from '../../../i18n/localeSetup';
import { monitoring } from '../../../platform/monitoring';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { placeWithMutation, type PaymentFlow } from '../paymentFlow';
import { openPaymentPage } from '../webView/openPaymentPage';
import { paypalReturnUrl } from './paypalReturn';

type Redirect = NonNullable<
  NonNullable<PlaceOrderPayPalMutation['placeOrderPayPal']>['redirectResponse']
>;

const phase = ELogsPhase.CHECKOUT;
const endpoint = ELogsEndpoint.AG_AP_KORVEL;

function logCancelled() {
  void logAppEvent(EventType.CancelPaypal);
  monitoring.addAction('PayPal', { canceled: 1 });
}

/** Opens PayPal's page, and catches the redirect to its return URL. */
const openPayPalPage = (uri: string, payment: Redirect) =>
  openPaymentPage(
    {
      uri,
      title: i18n.t('checkout.payWithPaypal'),
      question: {
        title: i18n.t('paypalCancelMessage.alertTitle'),
        message: i18n.t('paypalCancelMessage.alertMessage'),
      },
      onCancel: logCancelled,
    },
    paypalReturnUrl(payment),
  );

export const paypalFlow: PaymentFlow<Redirect> = {
  placeOrderEvent: 'when sent',

  place: (input) =>
    placeWithMutation(
      PlaceOrderPayPalDocument,
      { placeOrderPayPalRequestParam: input.buildPayPalInput() },
      ({ placeOrderPayPal }) => placeOrderPayPal?.redirectResponse,
    ),

  async pay(payment, { values, languageCode }) {
    if (!payment.redirectUrl) throw new Error('The shop named no page to pay on');
    const query = await openPayPalPage(payment.redirectUrl, payment);
    if (query === 'cancelled') return query;

    const { success: isSuccess, uuid, token, PayerID } = query;
    if (!PayerID) {
      const extra = { orderUuid: uuid, missingParams: ['PayerID'] };
      logDDWarn('PAYPAL is missing PayerID', { phase, extra });
    }
    const paymentMethod = values.paymentMethod || EPaymentMethod.PAYPAL;
    return {
      confirm: {
        baseParams: { isSuccess, languageCode, paymentMethod, uuid },
        paypalParams: { payerId: PayerID ?? '', token },
      },
      result: isSuccess ? 'paid' : 'cancelled',
    };
  },

  report(failure, { checkout }) {
    if (failure.step === 'placing') {
      const path = ELogsPath.PlaceOrderPaypal;
      const extra = errorForLog(failure.error);
      logDDError('placeOrderWithPayPal threw an unhandled error', { phase, path, extra });
      logDDError('PAYPAL place order return null', { phase, path, endpoint });
    } else if ('result' in failure) {
      const tokenizer = checkout.selectedPaymentMethod?.tokenizer?.name;
      logDDWarn('Unexpected confirmOrderWithPayPal error', {
        ...{ phase, endpoint, path: ELogsPath.ConfirmOrderPayPal },
        extra: { status: failure.result?.status, tokenizer },
      });
    }
  },
};
