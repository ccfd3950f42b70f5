import { EPaymentMethod } from '../../base/enums';
import { settings } from '../../base/settings/settings';
import type { MessageKey } from '../../i18n/messageKeys';
import { ESvg } from '../../ui/icons/svgNames';
import { appTestIDs } from '../../ui/testIDs';
import { EPaymentMethodName } from './paymentDisplay';

/** What customers know a way of paying by. */
type Wallet = {
  icon: ESvg;
  /** "xxl" for the wide marks, which hold the name already. */
  iconSize: 'xl' | 'xxl';
  /** The brand's name where a customer chooses how to pay. */
  name: string;
  /** The same on what has been ordered. */
  nameOnOrder: EPaymentMethodName;
  /** In the list of methods, and in the checkout once it is chosen. */
  testIDs: { row: string; icon: string };
};

type PaymentMethodInfo = {
  /** Nothing for cards: they are known by their brand and last digits. */
  wallet: Wallet | undefined;
  /** Apple draws the button itself; its text, for logs, is the same in every language. */
  payButton: { text: MessageKey } | { textOfApple: string };
  analyticsName: string;
  /** What the card-payment provider needs beside its keys. */
  providerSetup: { merchantIdentifier?: string; urlScheme?: string };
};

const ids = appTestIDs.Checkout;
/** The customer pays outside the app and comes back by a link. */
const leavingTheApp = { urlScheme: settings.stripeRedirectionLink };

/**
 * All ways of paying, by the shop's names. Pay buttons and payment flows stand in `checkoutPaymentMethods`: they
 * load with the checkout, and what is known here is needed before.
 */
export const paymentMethodInfo: { readonly [method: string]: PaymentMethodInfo | undefined } = {
  [EPaymentMethod.CREDIT_CARD]: {
    wallet: undefined,
    payButton: { text: 'checkout.placeOrderButton' },
    analyticsName: 'creditcard',
    providerSetup: {},
  },
  [EPaymentMethod.PAYPAL]: {
    wallet: {
      icon: ESvg.PAYPAL,
      iconSize: 'xxl',
      name: EPaymentMethodName.PayPal,
      nameOnOrder: EPaymentMethodName.PayPal,
      testIDs: { row: ids.paymentPayPal, icon: ids.payPalIcon },
    },
    payButton: { text: 'checkout.payWithPaypal' },
    analyticsName: 'paypal',
    providerSetup: {},
  },
  [EPaymentMethod.ALIPAY]: {
    wallet: {
      icon: ESvg.ALIPAY,
      iconSize: 'xxl',
      name: 'Alipay',
      nameOnOrder: EPaymentMethodName.AliPay,
      testIDs: { row: ids.paymentAlipay, icon: ids.alipayIcon },
    },
    payButton: { text: 'checkout.payWithAlipayButton' },
    analyticsName: 'alipay',
    providerSetup: leavingTheApp,
  },
  [EPaymentMethod.APPLE_PAY]: {
    wallet: {
      icon: ESvg.APPLE,
      iconSize: 'xl',
      name: EPaymentMethodName.ApplePay,
      nameOnOrder: EPaymentMethodName.ApplePay,
      testIDs: { row: ids.paymentApplePay, icon: ids.applePayIcon },
    },
    payButton: { textOfApple: 'Pay with Apple Pay' },
    analyticsName: 'applepay',
    providerSetup: { merchantIdentifier: settings.stripeMerchantIdentifier },
  },
  [EPaymentMethod.KLARNA]: {
    wallet: {
      icon: ESvg.KLARNA,
      iconSize: 'xxl',
      name: EPaymentMethodName.Klarna,
      nameOnOrder: EPaymentMethodName.Klarna,
      testIDs: { row: ids.paymentKlarna, icon: ids.klarnaIcon },
    },
    payButton: { text: 'checkout.payWithKlarna' },
    analyticsName: 'klarna',
    providerSetup: leavingTheApp,
  },
} satisfies Record<EPaymentMethod, PaymentMethodInfo>;

/** "Apple Pay", "apple_pay" and "applePay" are one. */
export const methodKey = (method: string | null | undefined): string =>
  (method ?? '').replace(/[\s_]/g, '').toLowerCase();

const walletsByKey = new Map(
  Object.entries(paymentMethodInfo).map(([method, way]) => [methodKey(method), way?.wallet]),
);

/** However the method is written; nothing for cards. */
export const findWallet = (method: string | null | undefined): Wallet | undefined =>
  walletsByKey.get(methodKey(method));
