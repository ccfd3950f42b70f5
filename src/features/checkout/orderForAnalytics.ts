import { EPaymentMethod } from '../../base/enums';
import { paymentMethodInfo } from '../payments/paymentMethodInfo';
import type { DraftOrder } from './draftOrderTypes';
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

export function mapPaymentMethodToAnalytics(
  paymentMethod: string | null | undefined,
  cardType?: string | null,
): string | undefined {
  if (!paymentMethod) return undefined;
  const isNamedCard = cardType && cardNames.includes(cardType);
  return paymentMethod === EPaymentMethod.CREDIT_CARD && isNamedCard
    ? cardType
    : (paymentMethodInfo[paymentMethod]?.analyticsName ?? 'unknown');
}
