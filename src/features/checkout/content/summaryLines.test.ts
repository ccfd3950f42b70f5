import { i18n } from '../../../i18n/localeSetup';
import type { DraftOrder } from '../draftOrderTypes';
import { getSummaryLines } from './summaryLines';

const amounts = {
  subTotalFormatted: '$300',
  shippingFormatted: '$10',
  dutyFormatted: '$5',
  taxFormatted: '$12',
  totalFormatted: '$327',
};

test.each<[string, Partial<DraftOrder['prices']>, string[]]>([
  ['both included', { isTaxIncluded: true, isDutyIncluded: true }, ['Duties and Taxes $5']],
  [
    'both included, with a message of the shop',
    { isTaxIncluded: true, isDutyIncluded: true, dutyMessage: 'Included' },
    ['Duties and Taxes Included'],
  ],
  ['duties included', { isDutyIncluded: true }, ['Duties $5', 'Taxes $12']],
  [
    'duties included, and taxes not known yet',
    { isDutyIncluded: true, taxFormatted: 'to_be_calculated' },
    ['Duties $5'],
  ],
  ['taxes included', { isTaxIncluded: true }, []],
  ['neither', {}, ['Taxes $12']],
  ['neither, and taxes not known yet', { taxFormatted: 'to_be_calculated' }, []],
])('duties and taxes: %s', (_, prices, expected) => {
  const order = { currency: { code: 'CAD' }, prices: { ...amounts, ...prices } } as DraftOrder;
  const lines = getSummaryLines(order, 3, i18n.t).map(({ label, value }) => `${label} ${value}`);
  expect(lines).toEqual([
    'Subtotal (3) $300',
    'Shipping Total $10',
    ...expected,
    'Order Total (CAD) $327',
  ]);
});
