import { EPaymentMethod } from '../../base/enums';
import type { Translate } from '../../i18n/localeSetup';
import type { MessageKey } from '../../i18n/messageKeys';

const messageKeys: { readonly [method: string]: MessageKey | undefined } = {
  [EPaymentMethod.CREDIT_CARD]: 'checkout.placeOrderButton',
  [EPaymentMethod.PAYPAL]: 'checkout.payWithPaypal',
  [EPaymentMethod.ALIPAY]: 'checkout.payWithAlipayButton',
  [EPaymentMethod.KLARNA]: 'checkout.payWithKlarna',
};

/** What a pay button says; the one of Apple Pay speaks no other language. */
export function getPlaceOrderButtonText(
  t: Translate,
  paymentMethod: string | null | undefined,
  language?: string,
): string {
  if (paymentMethod === EPaymentMethod.APPLE_PAY) return 'Pay with Apple Pay';
  const key = messageKeys[paymentMethod ?? ''];
  return key ? t(key, { lng: language }) : '';
}
