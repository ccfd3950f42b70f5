/*
 * Checks how products, orders and taxes are turned into event properties, above all when values
 * are missing. The builders are pure functions, so the tests pass plain objects and compare the
 * results without any mocks.
 */
import { createOrderCancelledBrazeEvent, createOrderEditedBrazeEvent } from './orderEvents';
import { getBrazeProductActionEventProperties } from './productProperties';
import { calculateTaxesOnOrder, calculateTaxesOnReturn } from './taxes';

const part = (amountValue: number) => ({ amountValue });

test('describes a wishlist item without a sale price or a currency', () => {
  const line = {
    id: 5,
    name: 'Coat',
    gender: 'men',
    brand: { id: 7, name: 'Oru', seoKeyword: null },
    category: null,
    size: { displaySizeName: 'M', sku: 'S1', stock: 1, isLowStock: false, isOutOfStock: false },
    price: {
      sale: 0,
      regular: 120,
      currency: null,
      formatRegular: '',
      formatSale: '',
      fullFormatRegular: '',
      fullFormatSale: '',
    },
    isSale: false,
    isPrivateSale: true,
  };
  // The sale price of 0 counts as absent, so the value is the regular 120, and the null currency
  // gives way to the fallback.
  const properties = getBrazeProductActionEventProperties(line, 'CAD');
  expect(properties).toMatchObject({
    item_id: '5',
    item_brand_id: '7',
    item_variant: 'S1',
    value: 120,
    currency: 'CAD',
    is_private_sale: true,
  });
  expect(getBrazeProductActionEventProperties(line).currency).toBe('');
  // A sale price above 0 wins over the regular one, so the value becomes 90.
  const reduced = { ...line, price: { ...line.price, sale: 90 } };
  expect(getBrazeProductActionEventProperties(reduced).value).toBe(90);
});

test('describes an order with missing values', () => {
  const order = {
    orderId: 'A-77',
    items: [
      { id: 1, brand: 'Oru' },
      { id: 2, sku: 'S2', brandId: 9, brand: 'Velt', size: 'M' },
    ],
    payment: { taxes: { taxes: part(0), gst: part(5), pst: part(9.98) } },
  };
  // The tax total of 0 makes the parts count: 5 + 9.98 = 14.98. Joined lists keep a place for each
  // item, so the missing SKU leaves an empty entry before the comma, while the missing brand id
  // appears as 0.
  const properties = {
    transaction_id: 'A-77',
    order_value: 0,
    order_size: 2,
    currency: '',
    shipping: 0,
    location: '',
    tax: 14.98,
    item_ids: '1,2',
    item_variants: ',S2',
    item_sizes: ',M',
    item_brand_ids: '0,9',
    item_brand_names: 'Oru,Velt',
  };
  // The code 751 has a text in the reason table.
  expect(createOrderCancelledBrazeEvent(order, '751')).toEqual({
    name: 'order_cancelled',
    properties: { ...properties, cancel_reason: 'Ordered by mistake' },
  });
  // The code 5000 has none, so the reason is empty and the event is still built.
  expect(createOrderEditedBrazeEvent(order, '5000')).toEqual({
    name: 'order_edited',
    properties: { ...properties, edit_reason: '' },
  });
});

// A total of 3 is taken as it is and the 5 isn't added. For the return, both number formats are
// read: 1001.50 + 2.25 = 1003.75.
test.each([
  ['an order without a tax record', calculateTaxesOnOrder(undefined), 0],
  ['an order with a tax total', calculateTaxesOnOrder({ taxes: part(3), gst: part(5) }), 3],
  ['a return without lines', calculateTaxesOnReturn(null), 0],
  [
    'a return',
    calculateTaxesOnReturn([{ amountFormatted: '$1,001.50' }, { amountFormatted: '2,25 $' }]),
    1003.75,
  ],
])('the taxes of %s', (_title, taxes, expected) => {
  expect(taxes).toBe(expected);
});
