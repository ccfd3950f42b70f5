import type { Translate } from '../../../i18n/localeSetup';
import { appTestIDs } from '../../../ui/testIDs';
import type { OrderSummarySection } from '../BagOrderSummary';
import { isTaxKnown, type DraftOrder } from '../draftOrderTypes';

const ids = appTestIDs.Checkout;

function getDutyAndTaxLines(
  { prices }: Pick<DraftOrder, 'prices'>,
  t: Translate,
): OrderSummarySection[] {
  const { isTaxIncluded, isDutyIncluded, dutyMessage, dutyFormatted, taxFormatted } = prices;
  const duty = dutyMessage ?? dutyFormatted ?? '';
  const taxes: OrderSummarySection[] = isTaxKnown(taxFormatted)
    ? [
        {
          label: t('summaryBag.taxes'),
          value: taxFormatted ?? '',
          labelTestID: ids.taxesLabel,
          valueTestID: ids.taxesText,
        },
      ]
    : [];
  if (!isDutyIncluded) return isTaxIncluded ? [] : taxes;
  if (isTaxIncluded) {
    return [
      {
        label: t('summaryBag.dutiesTaxes'),
        value: duty,
        labelTestID: ids.dutiesTaxesLabel,
        valueTestID: ids.dutiesTaxesText,
      },
    ];
  }
  return [
    {
      label: t('summaryBag.duties'),
      value: duty,
      labelTestID: ids.dutiesLabel,
      valueTestID: ids.dutiesText,
    },
    ...taxes,
  ];
}

/** The order's totals, as the server has computed them. */
export const getSummaryLines = (
  order: Pick<DraftOrder, 'prices' | 'currency'>,
  pieces: number,
  t: Translate,
): OrderSummarySection[] => [
  {
    label: t('summaryBag.subtotal', { value: pieces }),
    value: order.prices.subTotalFormatted ?? '',
    labelTestID: ids.subTotalLabel,
    valueTestID: ids.subTotalText,
  },
  {
    label: t('summaryBag.shippingTotal'),
    value: order.prices.shippingFormatted ?? '',
    labelTestID: ids.shippingTotalLabel,
    valueTestID: ids.shippingAmountText,
  },
  ...getDutyAndTaxLines(order, t),
  {
    label: t('summaryBag.orderTotal', { value: order.currency.code ?? '' }),
    value: order.prices.totalFormatted ?? '',
    labelTestID: ids.orderTotalLabel,
    valueTestID: ids.orderTotalText,
  },
];
