import { EPaymentMethod } from '../../base/enums';
import { ESvg } from '../../ui/icons/svgNames';
import { EPaymentMethodName } from './paymentDisplay';

type Wallet = {
  icon: ESvg;
  /** The brand's name where a customer chooses how to pay. */
  name: string;
  /** The same on what has been ordered. */
  nameOnOrder: EPaymentMethodName;
};

/** By the shop's name of the method. */
export const wallets = {
  [EPaymentMethod.PAYPAL]: {
    icon: ESvg.PAYPAL,
    name: EPaymentMethodName.PayPal,
    nameOnOrder: EPaymentMethodName.PayPal,
  },
  [EPaymentMethod.ALIPAY]: {
    icon: ESvg.ALIPAY,
    name: 'Alipay',
    nameOnOrder: EPaymentMethodName.AliPay,
  },
  [EPaymentMethod.APPLE_PAY]: {
    icon: ESvg.APPLE,
    name: EPaymentMethodName.ApplePay,
    nameOnOrder: EPaymentMethodName.ApplePay,
  },
  [EPaymentMethod.KLARNA]: {
    icon: ESvg.KLARNA,
    name: EPaymentMethodName.Klarna,
    nameOnOrder: EPaymentMethodName.Klarna,
  },
} satisfies { readonly [method: string]: Wallet };

const walletsByKey = new Map<string, Wallet>(
  Object.entries(wallets).map(([method, wallet]) => [method.toLowerCase(), wallet]),
);

/** "Apple Pay", "apple_pay" and "applePay" are one. */
export const methodKey = (method: string | null | undefined): string =>
  (method ?? '').replace(/[\s_]/g, '').toLowerCase();

/** What customers know a way of paying by; nothing for cards. */
export const findWallet = (method: string | null | undefined): Wallet | undefined =>
  walletsByKey.get(methodKey(method));
