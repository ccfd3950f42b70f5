import type { DraftOrderPriceFragment } from '../../../data/commerce/generated';
import { i18n } from '../../../i18n/localeSetup';

type Prices = Pick<DraftOrderPriceFragment, 'subTotal' | 'tax' | 'total'>;

const amountOf = (value: number | null | undefined) => Number(value) || 0;

/** The lines of Apple's sheet. */
export const summariseForApplePay = (
  prices: Prices | undefined,
  shippingTotal: number | undefined,
) => ({
  subTotalTitle: i18n.t('applePay.subTotalTitle').toUpperCase(),
  subTotal: amountOf(prices?.subTotal),
  shippingTotalTitle: i18n.t('applePay.shippingTotalTitle').toUpperCase(),
  shippingTotal: amountOf(shippingTotal),
  taxesTitle: i18n.t('applePay.taxesTitle').toUpperCase(),
  taxes: amountOf(prices?.tax),
  total: amountOf(prices?.total),
});
