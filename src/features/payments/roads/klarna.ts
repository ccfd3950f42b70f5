/*
 * Pays through Klarna in three steps: `prepare` turns the customer's contact into a payment
 * method, `send` places the order, and `finish` leads the customer through the payment and hands
 * the result over for confirmation. The post data in the shop's answer links the last two, as it
 * holds the order's id and the client secret. Missing contact data, a payment method that can't be
 * created and a cancelled payment all end in 'given up'.
 */
import { errorToText } from '../../../base/logs/errorText';
import { ELogsEndpoint, ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { logDDInfo } from '../../../base/logs/logs';
import {
  PlaceOrderKlarnaDocument,
  type PlaceOrderKlarnaMutation,
} from '../../../data/commerce/generated';
import { cardPayments } from '../../../platform/cardPayments';
import { monitoring } from '../../../platform/monitoring';
import type { AttemptedOrder, PaymentRoad } from '../paymentRoad';
import { toKlarnaContact, withoutGaps } from './klarnaContact';
import { bringPaymentMethod, tellInternalError } from './redirectPayment';

type PlacedByKlarna = NonNullable<PlaceOrderKlarnaMutation['placeOrderKlarna']>;
type PostData = NonNullable<NonNullable<PlacedByKlarna['requiresPostResponse']>['data']>;

const phase = ELogsPhase.CHECKOUT;

const namesOf = ({ checkout }: AttemptedOrder) => {
  const { name, tokenizer } = checkout.selectedPaymentMethod ?? {};
  return { tokenizer: tokenizer?.name, paymentMethod: name };
};

/**
 * The endpoint follows from the path: placing and confirming the order count as the shop's calls,
 * and everything else as the SDK's. A new path for a call to the shop must be added to the
 * condition, or it is logged under `STRIPE_SDK`.
 */
const logFailure = (message: string, path: ELogsPath, errorType: string, order: AttemptedOrder) =>
  logDDInfo(message, {
    ...{ phase, path, errorType, extra: namesOf(order) },
    endpoint:
      path === ELogsPath.PlaceOrderKlarna || path === ELogsPath.ConfirmOrderKlarna
        ? ELogsEndpoint.AG_AP_KORVEL
        : ELogsEndpoint.STRIPE_SDK,
  });

/** Klarna, where the card-payment provider leads the customer there and back. */
export const klarnaRoad: PaymentRoad<PostData> = {
  placeOrderEvent: 'when sent',
  confirmsQuietly: true,

  async prepare(order) {
    const { values, checkout, customerEmail } = order;
    const contact = toKlarnaContact(order);
    if (!contact) {
      // Logs only which data is missing, not the address or the email themselves.
      const extra = {
        missingShippingAddress: !values.shippingAddress,
        missingEmail: !customerEmail,
      };
      logDDInfo('Klarna - setStripeKlarnaPayment is missing data', { phase, extra });
      tellInternalError(order);
      return 'given up';
    }
    // Before a failure deselects the method.
    const { setLoadingStripe } = checkout;
    setLoadingStripe(true);
    const brought = await bringPaymentMethod('Klarna', contact, order);
    setLoadingStripe(false);
    // The result holds either `values` or an `error`. This check lets the lines below read the
    // error.
    if ('values' in brought) return brought.values;
    const message = 'Klarna - error creating payment method';
    const errorType = errorToText(brought.error);
    logFailure(message, ELogsPath.StripeCreatePaymentMethod, errorType, order);
    return 'given up';
  },

  async send(input, { mutate }) {
    const data = await mutate(PlaceOrderKlarnaDocument, {
      placeOrderKlarnaRequestParam: input.buildStripeKlarnaOrderInput(),
    });
    return data.placeOrderKlarna?.requiresPostResponse?.data;
  },

  async finish({ orderUuid, payload }, order) {
    const { checkout, languageCode } = order;
    const contact = toKlarnaContact(order);
    const clientSecret = payload?.stripe?.clientSecret;
    // Without the secret nothing can be paid, and without the id nothing confirmed. Throwing here
    // comes before the loading state is switched on, so there is nothing to undo.
    if (!orderUuid || !clientSecret) throw new Error('There is nothing to be paid through Klarna');

    checkout.setLoadingPlaceOrder(true);
    // `finally` ends the loading state even if the call rejects. A missing contact is passed on as
    // it is, since `withoutGaps` runs only on a real one.
    const { error } = await cardPayments
      .confirmRedirectPayment('Klarna', clientSecret, contact && withoutGaps(contact))
      .finally(() => checkout.setLoadingPlaceOrder(false));
    // Only a cancel stops here without a confirmation. Any other error is logged and still goes to
    // the shop, with `isSuccess` false.
    if (error?.code === 'Canceled') {
      monitoring.addAction('Klarna', { canceled: 1 });
      return 'given up';
    }
    if (error) {
      const message = 'Klarna - error confirmPayment from Stripe SDK';
      logFailure(message, ELogsPath.StripeConfirmPayment, error.message, order);
    }
    // The defaults step in when no method is selected any more: the confirmation then names
    // 'stripe' as tokenizer and an empty payment method.
    const { tokenizer = 'stripe', paymentMethod = '' } = namesOf(order);
    return {
      confirm: {
        // Of a payment that failed here the shop may know better.
        baseParams: { isSuccess: !error, languageCode, paymentMethod, uuid: orderUuid },
        klarnaParams: { path: 'stripeParams', stripeParams: { tokenizer } },
      },
    };
  },

  report(failure, order) {
    if (order.flags.isMobileCheckoutEnhancedErrorsEnabled || !('error' in failure)) return;
    // Every step other than 'placing' is logged as a failed confirmation.
    const path =
      failure.step === 'placing' ? ELogsPath.PlaceOrderKlarna : ELogsPath.ConfirmOrderKlarna;
    logFailure(`Klarna - error ${failure.step} order`, path, errorToText(failure.error), order);
  },
};
