import { ESvg } from '../../ui/icons/svgNames';
import {
  getOrderConfirmationPaymentMethod,
  getOrderDetailsPaymentMethod,
} from './paymentMethodDisplay';

test.each([
  ['Pay_Pal', null, null, ESvg.PAYPAL, 'PayPal'],
  ['Apple Pay', 'visa', '4242', ESvg.APPLE, 'Apple Pay'],
  ['applePay', null, null, ESvg.APPLE, 'Apple Pay'],
  ['alipay', null, null, ESvg.ALIPAY, 'AliPay'],
  ['KLARNA', null, null, ESvg.KLARNA, 'Klarna'],
  ['credit', 'VISA', '**** **** **** 4242', ESvg.CARD_VISA, '•••• 4242'],
  ['credit', 'AmericanExpress', '0005', ESvg.CARD_AMEX, '•••• 0005'],
  ['credit', 'American Express', '0005', ESvg.CARD, '•••• 0005'],
  ['visa', '', '42', ESvg.CARD_VISA, '•••• 42'],
  ['credit', null, null, ESvg.CARD, ''],
])(
  'a payment by %s (%s, %s) looks the same on the confirmation and in the order’s details',
  (method, brand, digits, icon, name) => {
    const card = { brand, numberFormatted: digits };
    expect(getOrderConfirmationPaymentMethod({ method, card })).toEqual({ icon, name });
    expect(
      getOrderDetailsPaymentMethod({ methodName: method, network: brand, lastFourDigits: digits }),
    ).toEqual({ icon, name });
  },
);
