import { parseAppSyncPrice } from './parseAppSyncPrice';
import { parseHalcyraPrice } from './parseHalcyraPrice';

const cataloguePrice = (regularPrice: number, amount: number, source: string) => ({
  currency: 'USE',
  format: '$%s',
  regularPrice,
  lowestPrice: { amount, source, isFinalSale: false },
});
const shown = { allowDiscount: true, displayDiscount: true, displayCurrency: true };
const regularOnly = { currencyCode: 'USD', currentPrice: '$500 USD', currentPriceValue: 500 };
const reduced = {
  currencyCode: 'USD',
  currentPrice: '$350 USD',
  currentPriceValue: 350,
  regularPrice: '$500 USD',
  regularPriceValue: 500,
};
const emptyPrice = {
  currencyCode: '',
  currentPrice: '',
  currentPriceValue: 0,
  regularPrice: '',
  regularPriceValue: 0,
  isPrivateSale: false,
};

test.each([
  [
    'a markdown',
    cataloguePrice(500, 350, 'markdown'),
    shown,
    { ...reduced, discountPercentage: 30, isPrivateSale: false },
  ],
  [
    'a private sale',
    cataloguePrice(500, 350, 'private_sale'),
    shown,
    { ...reduced, discountPercentage: 30, isPrivateSale: true },
  ],
  [
    'no discounts allowed',
    cataloguePrice(500, 350, 'private_sale'),
    { ...shown, allowDiscount: false },
    { ...regularOnly, isPrivateSale: false },
  ],
  [
    'a full price with a lower amount',
    cataloguePrice(500, 350, 'full_price'),
    shown,
    { ...regularOnly, discountPercentage: 30, isPrivateSale: false },
  ],
  ['no price', undefined, shown, emptyPrice],
  ['no lowest price', { ...cataloguePrice(500, 0, ''), lowestPrice: null }, shown, emptyPrice],
])('a catalogue price: %s', (_, price, options, expected) => {
  expect(parseHalcyraPrice({ price, ...options })).toEqual(expected);
});

test.each([
  [400, 350, 13],
  [200, 171, 15],
  [1000, 996, 0],
  [99.5, 79.6, 20],
  [100, 0, undefined],
  [100, 120, undefined],
])('a catalogue price of %d reduced to %d is %p percent off', (regular, lowest, percentage) => {
  const price = cataloguePrice(regular, lowest, 'markdown');
  expect(parseHalcyraPrice({ price, ...shown }).discountPercentage).toBe(percentage);
});

test('a price that the server has computed is rounded to the cent', () => {
  const price = cataloguePrice(99.99999999999999, 89.99999999999999, 'markdown');
  expect(parseHalcyraPrice({ price, ...shown })).toMatchObject({
    ...{ currentPrice: '$90 USD', currentPriceValue: 90 },
    ...{ regularPrice: '$100 USD', discountPercentage: 10 },
  });
});

const commercePrice = (sale: number | null) => ({
  regular: 500,
  sale,
  formatRegular: '$500',
  formatSale: '$350',
  fullFormatRegular: '$500 USD',
  fullFormatSale: '$350 USD',
  currency: 'USD',
});

test.each([
  [
    'on sale',
    { price: commercePrice(350), isSale: true, isPrivateSale: true },
    { ...reduced, discountPercentage: 30, isPrivateSale: true },
  ],
  [
    'not on sale',
    { price: commercePrice(350), isSale: false },
    { ...regularOnly, isPrivateSale: false },
  ],
  [
    'on sale for nothing',
    { price: commercePrice(0), isSale: true },
    { ...regularOnly, discountPercentage: 30, isPrivateSale: false },
  ],
])('a commerce price: %s', (_, options, expected) => {
  const shownInFull = { displayCurrency: true, displayDiscount: true, discount: 29.5 };
  expect(parseAppSyncPrice({ ...shownInFull, ...options })).toEqual(expected);
});
