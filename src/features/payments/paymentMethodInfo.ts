import { EPaymentMethod } from '../../base/enums';
import { settings } from '../../base/settings/settings';
import type { MessageKey } from '../../i18n/messageKeys';
import { ESvg } from '../../ui/icons/svgNames';
import { appTestIDs } from '../../ui/testIDs';
import { EPaymentMethodName } from './paymentDisplay';

/** How the app shows a payment method other than a card. */
type Wallet = {
  icon: ESvg;
  /** "xxl" for wide logos, which contain the name. */
  iconSize: 'xl' | 'xxl';
  /** The brand's name in the checkout. */
  name: string;
  /** The brand's name on a placed order. */
  nameOnOrder: EPaymentMethodName;
  /** `row` in the list of payment methods, `icon` in the checkout once the method is selected. */
  testIDs: { row: string; icon: string };
};

type PaymentMethodInfo = {
  /** `undefined` for cards, which are shown by their brand and last digits. */
  wallet: Wallet | undefined;
  /** The text of the pay button. Apple renders its own button, so `appleButtonText` is only used in logs. */
  payButton: { text: MessageKey } | { appleButtonText: string };
  analyticsName: string;
  /** Extra settings for the card-payment provider's SDK, besides its keys. */
  providerSetup: { merchantIdentifier?: string; urlScheme?: string };
};

const ids = appTestIDs.Checkout;
/** The link that brings customers back after they have paid outside the app. */
const redirectSetup = { urlScheme: settings.stripeRedirectionLink };

/**
 * All payment methods, by the shop's names. Their payment flows are in `checkoutPaymentMethods`, which loads
 * only with the checkout.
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
    providerSetup: redirectSetup,
  },
  [EPaymentMethod.APPLE_PAY]: {
    wallet: {
      icon: ESvg.APPLE,
      iconSize: 'xl',
      name: EPaymentMethodName.ApplePay,
      nameOnOrder: EPaymentMethodName.ApplePay,
      testIDs: { row: ids.paymentApplePay, icon: ids.applePayIcon },
    },
    payButton: { appleButtonText: 'Pay with Apple Pay' },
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
    providerSetup: redirectSetup,
  },
} satisfies Record<EPaymentMethod, PaymentMethodInfo>;

/** "Apple Pay", "apple_pay" and "applePay" give the same key. */
export const methodKey = (method: string | null | undefined): string =>
  (method ?? '').replace(/[\s_]/g, '').toLowerCase();

const walletsByKey = new Map(
  Object.entries(paymentMethodInfo).map(([method, way]) => [methodKey(method), way?.wallet]),
);

/** Accepts any spelling of the method. Returns `undefined` for cards. */
export const findWallet = (method: string | null | undefined): Wallet | undefined =>
  walletsByKey.get(methodKey(method));
