import type { PlaceOrderSuccessOrderFragment } from '../../data/commerce/generated';
import { ESvg } from '../../ui/icons/svgNames';
import {
  EPaymentMethodName,
  lastDigitsDisplay,
  mapCardTypeToIcon,
} from '../payments/paymentDisplay';

/** What a customer sees of the way in which an order was paid. */
export type PaymentMethodDisplay = { icon: ESvg; name: string };

const wallets: { readonly [method: string]: PaymentMethodDisplay | undefined } = {
  paypal: { icon: ESvg.PAYPAL, name: EPaymentMethodName.PayPal },
  alipay: { icon: ESvg.ALIPAY, name: EPaymentMethodName.AliPay },
  applepay: { icon: ESvg.APPLE, name: EPaymentMethodName.ApplePay },
  klarna: { icon: ESvg.KLARNA, name: EPaymentMethodName.Klarna },
};

export function getOrderConfirmationPaymentMethod({
  method,
  card,
}: NonNullable<PlaceOrderSuccessOrderFragment['payment']>): PaymentMethodDisplay {
  // "Apple Pay", "apple_pay" and "applePay" are one.
  const name = (method ?? '').replace(/[\s_]/g, '').toLowerCase();
  return (
    wallets[name] ?? {
      icon: mapCardTypeToIcon[card?.brand?.toLowerCase() || name] ?? ESvg.CARD,
      name: lastDigitsDisplay(card?.numberFormatted),
    }
  );
}
