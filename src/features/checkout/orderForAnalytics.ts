import { EPaymentMethod } from '../../base/enums';
import type { DraftOrder } from './checkoutState';
import type { OrderFormValues } from './orderFormValues';

export const formatDraftOrder = (order: DraftOrder | null | undefined) => ({
  currency: order?.currency.code ?? '',
  valueItems: order?.prices.total ?? 0,
});

export const formatOrderInput = ({ paymentMethod, shippingAddress, skus }: OrderFormValues) => ({
  paymentMethod,
  shippingCountry: shippingAddress?.countryCode ?? '',
  productsInCart: skus?.length ?? 0,
});

const cardNames: readonly (string | null | undefined)[] = ['visa', 'mastercard', 'amex'];

const methodNames: { readonly [method: string]: string | undefined } = {
  [EPaymentMethod.PAYPAL]: 'paypal',
  [EPaymentMethod.KLARNA]: 'klarna',
  [EPaymentMethod.APPLE_PAY]: 'applepay',
  [EPaymentMethod.ALIPAY]: 'alipay',
};

export function mapPaymentMethodToAnalytics(
  paymentMethod: string | null | undefined,
  cardType?: string | null,
): string | undefined {
  if (!paymentMethod) return undefined;
  if (paymentMethod === EPaymentMethod.CREDIT_CARD) {
    return cardType && cardNames.includes(cardType) ? cardType : 'creditcard';
  }
  return methodNames[paymentMethod] ?? 'unknown';
}
