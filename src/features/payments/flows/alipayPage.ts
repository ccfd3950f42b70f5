import { errorForLog, errorSummary } from '../../../base/logs/errorText';
import { ELogsEndpoint, ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { logDDError, logDDWarn } from '../../../base/logs/logs';
import {
  type ConfirmOrderMutation,
  PlaceOrderAlipayDocument,
  type PlaceOrderAlipayMutation,
} from '../../../data/commerce/generated';
import { i18n } from '../../../i18n/localeSetup';
import { deviceInfo } from '../../../platform/deviceInfo';
import { monitoring } from '../../../platform/monitoring';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { placeWithMutation, type PaymentFlowContext, type PaymentFlow } from '../paymentFlow';
import { ConfirmOrderAlipayParamsPath } from '../paymentPages';
import { alipayReturnUrl } from '../webView/alipayReturn';
import { closePaymentPage, openPaymentPage } from '../webView/openPaymentPage';

type AlipayRedirectResponse = NonNullable<
  NonNullable<PlaceOrderAlipayMutation['placeOrderAlipay']>['redirectResponse']
>;

/** The form that opens the hosted Alipay page. The shop has prepared its values. */
function getAlipayRequestData({ data }: AlipayRedirectResponse): Record<string, string> {
  const payload = data?.payload;
  const form = {
    paymentMethod: payload?.paymentMethod,
    responseSuccessURL: payload?.responseSuccessURL,
    responseFailURL: payload?.responseFailURL,
    transactionNotificationURL: payload?.transactionNotificationURL,
    txntype: payload?.txntype,
    timezone: payload?.timezone,
    txndatetime: payload?.txndatetime,
    hash_algorithm: payload?.hashAlgorithm,
    hash: payload?.hash,
    storename: payload?.storename,
    chargetotal: payload?.chargetotal,
    currency: payload?.currency,
    bcountry: payload?.bcountry,
    bname: payload?.bname,
    oid: payload?.oid,
    mobileMode: 'true',
  };
  return Object.fromEntries(Object.entries(form).map(([name, value]) => [name, value ?? '']));
}

const expectedParams = [
  'uuid',
  'outcome',
  'orderKey',
  'paymentAmount',
  'paymentCurrency',
  'paymentStatus',
  'mac2',
];

const confirming = {
  phase: ELogsPhase.CHECKOUT,
  path: ELogsPath.ConfirmOrderAliPay,
  endpoint: ELogsEndpoint.AG_AP_KORVEL,
};

const tokenizerOf = ({ checkout }: PaymentFlowContext) =>
  checkout.selectedPaymentMethod?.tokenizer?.name ?? '';

function logCancelled() {
  void logAppEvent(EventType.CancelAlipay);
  monitoring.addAction('AlipayWorldpay', { canceled: 1 });
}

const openAlipayPage = (uri: string, response: AlipayRedirectResponse) =>
  openPaymentPage(
    {
      uri,
      method: 'POST',
      body: new URLSearchParams(getAlipayRequestData(response)).toString(),
      headers:
        deviceInfo.platform === 'ios'
          ? { 'Content-Type': 'application/x-www-form-urlencoded' }
          : undefined,
      title: i18n.t('checkout.payWithAlipay'),
      question: {
        title: i18n.t('alipayCancelMessage.alertTitle'),
        message: i18n.t('alipayCancelMessage.alertMessage'),
      },
      onCancel: logCancelled,
      isAlipayWorldpayWebview: true,
      staysOpen: true,
    },
    alipayReturnUrl,
  );

function reportResult(result: ConfirmOrderMutation['confirmOrder'] | undefined, tokenizer: string) {
  if (result?.successResponse) {
    logDDWarn('AlipayWorldpay Invalid confirmOrderWithAlipayWorldpay state', confirming);
    return;
  }
  const extra = { status: result?.status, tokenizer };
  const message = 'AlipayWorldpay Unexpected confirmPlaceOrderWithAlipay error';
  logDDError(message, { ...confirming, extra });
}

/** Alipay on a hosted page of the payment processor. */
export const alipayPageFlow: PaymentFlow<AlipayRedirectResponse> = {
  placeOrderEvent: 'when sent',
  orderStatuses: ['success', 'degradedSuccess'],

  prepare: async (order) => ({ tokenizer: tokenizerOf(order) }),

  place: (input) =>
    placeWithMutation(
      PlaceOrderAlipayDocument,
      { placeOrderAlipayRequestParam: input.buildFirstDataAlipayOrderInput() },
      ({ placeOrderAlipay }) => placeOrderAlipay?.redirectResponse,
    ),

  async pay(response, { checkout, languageCode }) {
    const { status, data } = response;
    if (status === 'error') return 'refused';
    if (!data?.url) throw new Error('The shop named no page to pay on');
    const returned = await openAlipayPage(data.url, response);
    if (returned === 'cancelled') return returned;
    monitoring.addAction('AlipayWorldpay handleWebviewDataEvent');

    const missingParams = expectedParams.filter((name) => !(name in returned));
    if (missingParams.length > 0) {
      const extra = { orderUuid: data.orderUuid, missingParams };
      const { phase } = confirming;
      logDDWarn('AlipayWorldpay webviewData missing parameters', { phase, extra });
    }
    const {
      uuid = data.orderUuid ?? '',
      success,
      tokenizer: _tokenizer,
      user_id: _user,
      ...rest
    } = returned;
    return {
      result: success === 'false' ? 'refused' : 'paid',
      confirm: {
        baseParams: {
          // Always true, because the shop reads the payment's result from `worldpayParams`.
          isSuccess: true,
          languageCode,
          paymentMethod: checkout.selectedPaymentMethod?.name ?? '',
          uuid,
        },
        alipayParams: { path: ConfirmOrderAlipayParamsPath.Worldpay, worldpayParams: rest },
      },
    };
  },

  close: async () => closePaymentPage(),

  report(failure, order) {
    if (failure.step === 'placing') return;
    const tokenizer = tokenizerOf(order);
    if ('result' in failure) {
      reportResult(failure.result, tokenizer);
    } else if (!order.flags.isMobileCheckoutEnhancedErrorsEnabled) {
      const extra = { confirmErrors: errorForLog(failure.error), tokenizer };
      const message = `AlipayWorldpay Confirm error : ${errorSummary(failure.error)}`;
      logDDError(message, { ...confirming, extra });
    }
  },
};
