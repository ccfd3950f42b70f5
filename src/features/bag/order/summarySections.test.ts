/*
 * Checks the summary rows of bags, orders and returns as plain "label: value" strings, using the
 * real English texts. Each case varies one base input, so the expected lines also fix the order of
 * the rows.
 */
import { i18n } from '../../../i18n/localeSetup';
import { getSummarySections, type SummaryInput } from './summarySections';

const bag: SummaryInput = {
  pieces: 3,
  currency: 'CAD',
  formatTotal: '$300',
  formatFinalTotal: '$280 CAD',
  formattedShippingValue: 'Calculated at checkout',
  formattedReturnFee: '',
  isOrderAReturn: false,
};
const refund = { ...bag, isOrderAReturn: true, formattedReturnFee: '$10' };
/**
 * The null hst must give no row at all.
 */
const order = { gst: { amount: '$5' }, hst: null, pst: { amount: '$7' } };
/**
 * Duties is not one of the fixed tax kinds, so this list shows that a return's own labels and
 * order are kept.
 */
const listed = [
  { label: 'pst', amountFormatted: '$7' },
  { label: 'duties', amountFormatted: '$9' },
];

// In the export case the label says USD but the value keeps " CAD", because only the bag's own
// code, here USE, is cut from the total.
test.each<[string, SummaryInput, string[]]>([
  [
    'a bag',
    bag,
    ['Subtotal (3): $300', 'Shipping Total: Calculated at checkout', 'Order Total (CAD): $280'],
  ],
  ['no final total yet', { ...bag, formatFinalTotal: '' }, []],
  [
    'export prices in US dollars',
    { ...bag, currency: 'USE', formatTotal: '', formattedShippingValue: '' },
    ['Order Total (USD): $280 CAD'],
  ],
  [
    'an order with its taxes',
    { ...bag, formatTotal: '', formattedShippingValue: '$20', taxes: order },
    ['Shipping Total: $20', 'GST: $5', 'PST: $7', 'Order Total (CAD): $280'],
  ],
  [
    'a return, without shipping costs',
    { ...refund, taxes: order },
    ['Subtotal (3): $300', 'GST: $5', 'PST: $7', 'Return Fee: $10', 'Refund Total (CAD): $280'],
  ],
  [
    'a return with listed taxes',
    { ...refund, formatTotal: '', taxes: listed },
    ['PST: $7', 'Duties: $9', 'Return Fee: $10', 'Refund Total (CAD): $280'],
  ],
])('%s', (_, input, lines) => {
  const sections = getSummarySections(input, i18n.texts);
  expect(sections.map(({ label, value }) => `${label}: ${value}`)).toEqual(lines);
});
