/*
 * Builds the rows of the order summary from amounts that are already formatted. Nothing is
 * calculated here: an empty string means that a row is left out, and the rows keep the order in
 * which they are written. Taxes come in two shapes, an object for orders and a list for returns,
 * and both are turned into the same kind of row.
 */
import type { Texts } from '../../../i18n/localeSetup';
import { appTestIDs } from '../../../ui/testIDs';
import type { OrderSummarySection } from '../../checkout/BagOrderSummary';

/**
 * The order of this list is the order in which an order's taxes are shown, and TaxKind is derived
 * from it.
 */
const taxKinds = ['gst', 'hst', 'pst', 'taxes'] as const;
type TaxKind = (typeof taxKinds)[number];

/** An order's taxes, each with its formatted amount. */
type OrderTaxes = {
  readonly [Kind in TaxKind]?: { readonly amount: string | null } | null;
};
/** A return's taxes, in the order in which they are shown. */
type ReturnTaxes = readonly {
  readonly label: string;
  readonly amountFormatted: string;
}[];

export type SummaryInput = {
  pieces: number;
  currency: string;
  formatTotal: string;
  formatFinalTotal: string;
  formattedShippingValue: string;
  formattedReturnFee: string;
  taxes?: OrderTaxes | ReturnTaxes | null;
  isOrderAReturn: boolean;
};

const ids = appTestIDs.ShoppingBag;
/**
 * The Record type makes the compiler demand test IDs for a kind that is added to taxKinds.
 */
const taxTestIDs: Record<TaxKind, [label: string, value: string]> = {
  gst: [ids.gstLabel, ids.gstValue],
  hst: [ids.hstLabel, ids.hstValue],
  pst: [ids.pstLabel, ids.pstValue],
  taxes: [ids.taxesLabel, ids.taxesValue],
};

/**
 * Array.isArray alone doesn't rule out a readonly array in its false branch, so the explicit type
 * predicate is needed to narrow both shapes.
 */
const isList = (taxes: OrderTaxes | ReturnTaxes): taxes is ReturnTaxes => Array.isArray(taxes);
const isTaxKind = (label: string): label is TaxKind => taxKinds.some((kind) => kind === label);

function taxSections({ taxes }: SummaryInput, { dynamicText }: Texts): OrderSummarySection[] {
  const line = (kind: string, value: string) => {
    // A return may list a label outside the fixed kinds, such as duties. It still gets a row, but
    // its test IDs are undefined.
    const [labelTestID, valueTestID] = isTaxKind(kind) ? taxTestIDs[kind] : [];
    return { label: dynamicText(`summaryBag.${kind}`), value, labelTestID, valueTestID };
  };
  if (!taxes) return [];
  if (isList(taxes)) return taxes.map((tax) => line(tax.label, tax.amountFormatted));
  // A kind that is null or absent gives no row, while one whose amount is null gives a row with an
  // empty value. With gst $5, hst null and pst $7, the rows are GST and PST.
  return taxKinds.flatMap((kind) => {
    const tax = taxes[kind];
    return tax ? [line(kind, tax.amount ?? '')] : [];
  });
}

/** The totals below the pieces of a bag, an order or a return; empty until the final total is known. */
export function getSummarySections(input: SummaryInput, texts: Texts): OrderSummarySection[] {
  const { currency, formatTotal, formatFinalTotal, isOrderAReturn } = input;
  const { formattedShippingValue: shipping, formattedReturnFee: returnFee } = input;
  const { t } = texts;
  // The final total decides for all rows: without it, a subtotal that is already known isn't shown
  // either.
  if (!formatFinalTotal) return [];

  // Rows that don't apply become false, which keeps the order of the rows readable in one list;
  // they are removed at the end.
  const sections: (OrderSummarySection | false)[] = [
    formatTotal !== '' && {
      label: t('summaryBag.subtotal', { value: input.pieces }),
      value: formatTotal,
      labelTestID: ids.subtotalLabel,
      valueTestID: ids.subtotalValue,
    },
    shipping !== '' &&
      !isOrderAReturn && {
        label: t('summaryBag.shippingTotal'),
        value: shipping,
        labelTestID: ids.shippingLabel,
        valueTestID: ids.shippingValue,
      },
    ...taxSections(input, texts),
    returnFee !== '' && {
      label: t('summaryBag.returnFee'),
      value: returnFee,
      labelTestID: ids.returnFeeLabel,
      valueTestID: ids.returnFeeValue,
    },
    {
      label: t(isOrderAReturn ? 'summaryBag.refundTotal' : 'summaryBag.orderTotal', {
        // `USE` is the shop's own code for export prices in US dollars.
        value: currency === 'USE' ? 'USD' : currency,
      }),
      // The label already names the currency.
      value: currency ? formatFinalTotal.replace(` ${currency}`, '') : formatFinalTotal,
      labelTestID: ids.totalLabel,
      valueTestID: ids.totalValue,
    },
  ];
  // Only the false placeholders are dropped, so a row with an empty value stays.
  return sections.filter((section) => section !== false);
}
