import type { DraftOrder } from '../draftOrderTypes';
import { comparePrices, type PriceContext } from './priceChange';

const canada: PriceContext = { currency: 'CAD', tax: '$12', country: 'CA', state: 'QC' };

/** A draft with only the fields that `comparePrices` reads. */
const draftFor = ({ currency, tax, country, state }: PriceContext, id?: number) =>
  ({
    currency: { code: currency },
    prices: { taxFormatted: tax },
    selectedShippingAddress: { id, countryCode: country, stateCode: state },
  }) as DraftOrder;

test.each<[string, PriceContext, PriceContext, string | undefined]>([
  ['the first prices', {}, canada, undefined],
  ['other items for the same address', canada, { ...canada, tax: '$20' }, undefined],
  ['a new address in the same country', canada, { ...canada, country: 'ca' }, undefined],
  [
    'another country with currency and taxes of its own',
    canada,
    { currency: 'USD', tax: '$0', country: 'US', state: 'NY' },
    'checkout.currencyAndDutyTaxChangeMessage',
  ],
  [
    'the first taxes',
    { ...canada, tax: 'to_be_calculated', state: undefined },
    { ...canada, state: 'QC' },
    undefined,
  ],
  [
    'the first taxes, in another currency',
    { ...canada, tax: 'to_be_calculated', state: undefined },
    { currency: 'USD', tax: '$9', country: 'US', state: 'NY' },
    'checkout.currencyChangeMessage',
  ],
  [
    'another currency alone',
    canada,
    { ...canada, currency: 'USD', country: 'US' },
    'checkout.currencyChangeMessage',
  ],
  ['another country alone', canada, { ...canada, country: 'PM' }, 'checkout.dutyTaxChangeMessage'],
  [
    'the taxes of another state',
    canada,
    { ...canada, tax: '$9', state: 'AB' },
    'checkout.dutyTaxChangeMessage',
  ],
])('%s', (_, seen, now, message) => {
  expect(comparePrices(seen, draftFor(now, 1))).toEqual({ seen: now, message });
});

test('there is no message if another state has the same taxes', () => {
  const moved = draftFor({ ...canada, state: 'ON' }, 1);
  expect(comparePrices(canada, moved)).toEqual({ seen: canada });
});

test('there is no message if the address was deleted', () => {
  const nowhere = draftFor({ currency: 'USD', tax: '$0', country: 'US' });
  expect(comparePrices(canada, nowhere)).toEqual({ seen: canada });
});
