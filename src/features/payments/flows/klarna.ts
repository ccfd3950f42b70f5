import { errorToText } from '../../../base/logs/errorText';
import { ELogsEndpoint, ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { logDDInfo } from '../../../base/logs/logs';
import {
  PlaceOrderKlarnaDocument,
  type PlaceOrderKlarnaMutation,
} from '../../../data/commerce/generated';
import { cardPayments } from '../../../platform/cardPayments';
import type { BillingDetails } from '../../../platform/cardPayments/contract';
import { monitoring } from '../../../platform/monitoring';
import { toBillingDetails } from '../billingDetails';
import { findPaymentResult } from '../findPaymentResult';
import { placeWithMutation, type PaymentFlowContext, type PaymentFlow } from '../paymentFlow';
import { withProviderTimeout } from '../withProviderTimeout';
import { prepareRedirectPayment, notifyInternalError } from './redirectPayment';

type PlacedByKlarna = NonNullable<PlaceOrderKlarnaMutation['placeOrderKlarna']>;
type PostData = NonNullable<NonNullable<PlacedByKlarna['requiresPostResponse']>['data']>;

const phase = ELogsPhase.CHECKOUT;

const namesOf = ({ checkout }: PaymentFlowContext) => {
  const { name, tokenizer } = checkout.selectedPaymentMethod ?? {};
  return { tokenizer: tokenizer?.name, paymentMethod: name };
};

const logFailure = (
  message: string,
  path: ELogsPath,
  errorType: string,
  order: PaymentFlowContext,
) =>
  logDDInfo(message, {
    ...{ phase, path, errorType, extra: namesOf(order) },
    endpoint:
      path === ELogsPath.PlaceOrderKlarna || path === ELogsPath.ConfirmOrderKlarna
        ? ELogsEndpoint.AG_AP_KORVEL
        : ELogsEndpoint.STRIPE_SDK,
  });

/**
 * Klarna gets the name and address of the order's recipient. Returns `undefined` if the shipping address or
 * the e-mail is missing.
 */
function toKlarnaContact({
  values: { shippingAddress },
  customerEmail,
  flags,
}: Pick<PaymentFlowContext, 'values' | 'customerEmail' | 'flags'>): BillingDetails | undefined {
  if (!shippingAddress || !customerEmail) return undefined;
  const name = `${shippingAddress.firstName} ${shippingAddress.lastName}`;
  const { phone, ...contact } = toBillingDetails(name, customerEmail, shippingAddress);
  return flags.isPassingPhoneNumberToKlarnaOmittedEnabled ? contact : { ...contact, phone };
}

/** Sends a missing `state` or `line2` as an empty string. */
const withEmptyStrings = ({ address, ...contact }: BillingDetails): BillingDetails => ({
  ...contact,
  address: { ...address, state: address?.state ?? '', line2: address?.line2 ?? '' },
});

/** Klarna through the card-payment provider, which opens Klarna and brings the customer back. */
export const klarnaFlow: PaymentFlow<PostData> = {
  placeOrderEvent: 'when sent',
  skipsConfirmLog: true,

  async prepare(order) {
    const { values, customerEmail } = order;
    const contact = toKlarnaContact(order);
    if (!contact) {
      const extra = {
        missingShippingAddress: !values.shippingAddress,
        missingEmail: !customerEmail,
      };
      logDDInfo('Klarna - setStripeKlarnaPayment is missing data', { phase, extra });
      notifyInternalError(order);
      return 'cancelled';
    }
    const brought = await prepareRedirectPayment('Klarna', contact, order);
    if ('values' in brought) return brought.values;
    const message = 'Klarna - error creating payment method';
    const errorType = errorToText(brought.error);
    logFailure(message, ELogsPath.StripeCreatePaymentMethod, errorType, order);
    return 'choose again';
  },

  place: (input) =>
    placeWithMutation(
      PlaceOrderKlarnaDocument,
      { placeOrderKlarnaRequestParam: input.buildStripeKlarnaOrderInput() },
      ({ placeOrderKlarna }) => placeOrderKlarna?.requiresPostResponse?.data,
    ),

  async pay({ orderUuid, payload }, order) {
    const contact = toKlarnaContact(order);
    const clientSecret = payload?.stripe?.clientSecret;
    if (!orderUuid || !clientSecret) throw new Error('There is nothing to be paid through Klarna');

    const { error } = await withProviderTimeout(
      'paying',
      cardPayments.confirmRedirectPayment(
        'Klarna',
        clientSecret,
        contact && withEmptyStrings(contact),
      ),
    );
    if (error?.code === 'Canceled') {
      monitoring.addAction('Klarna', { canceled: 1 });
      return 'cancelled';
    }
    if (error) {
      const message = 'Klarna - error confirmPayment from Stripe SDK';
      logFailure(message, ELogsPath.StripeConfirmPayment, error.message, order);
    }
    const result = error ? await findPaymentResult('klarna', clientSecret) : 'paid';
    const { tokenizer = 'stripe', paymentMethod = '' } = namesOf(order);
    return {
      confirm: {
        // Even after a refusal, the app asks the shop to confirm the order: the shop may know more about the
        // payment.
        baseParams: {
          isSuccess: result === 'paid',
          languageCode: order.languageCode,
          paymentMethod,
          uuid: orderUuid,
        },
        klarnaParams: { path: 'stripeParams', stripeParams: { tokenizer } },
      },
      result,
    };
  },

  report(failure, order) {
    if (order.flags.isMobileCheckoutEnhancedErrorsEnabled || !('error' in failure)) return;
    const path =
      failure.step === 'placing' ? ELogsPath.PlaceOrderKlarna : ELogsPath.ConfirmOrderKlarna;
    logFailure(`Klarna - error ${failure.step} order`, path, errorToText(failure.error), order);
  },
};
