import { EDataSource, Gender } from '../../base/enums';
import type { OrderDetailsItemFragment } from '../commerce/generated';
import {
  parseDraftOrderItemAsProductWithSize,
  parseOrderDetailsItemAsProductWithSize,
  parseReturnDetailsItemAsProductWithSize,
  type DraftOrderItem,
} from './parseItemAsProductWithSize';
import { mapHalcyraGenderToGender, parseProductDescription } from './parseProductDescription';

test('a catalogue product has its name in the interface language and in English', () => {
  const product = {
    id: '4711',
    display: null,
    images: null,
    gender: null,
    isGenderless: null,
    productCode: 'AB-1',
    name: { en: 'Wool coat', fr: 'Manteau en laine' },
    brand: { id: 12, name: { en: 'Maison Oriel', fr: 'Maison Oriel' } },
    price: [],
  };
  const options = { dataSource: EDataSource.HALCYRA, language: 'fr' } as const;
  expect(parseProductDescription({ ...options, product })).toMatchObject({
    id: 4711,
    brandId: 12,
    brandName: 'Maison Oriel',
    name: 'Manteau en laine',
    nameEn: 'Wool coat',
    gender: Gender.Women,
    images: [],
    isUnavailable: true,
    price: { currentPrice: '', currentPriceValue: 0 },
  });
  expect(parseProductDescription({ ...options, product: null })).toBeUndefined();
});

test.each([
  ['men', false, Gender.Men],
  ['men', true, Gender.EverythingElse],
  ['all', null, Gender.EverythingElse],
  ['kids', null, Gender.Women],
  [null, null, Gender.Women],
])('the catalogue department %p, genderless %p, is %p', (gender, isGenderless, expected) => {
  expect(mapHalcyraGenderToGender(gender, isGenderless)).toBe(expected);
});

const orderItem: OrderDetailsItemFragment = {
  id: 1,
  itemId: 'i1',
  sku: 's1',
  imageUrl: 'coat',
  hasBeenReturned: false,
  brand: 'Maison Oriel',
  brandId: null,
  displayPrice: '$380',
  fullPrice: '$500',
  formattedPrice: '$380 CAD',
  gender: null,
  isDiscounted: true,
  isFinalSale: true,
  name: 'Wool coat',
  size: 'M',
  discountRate: 24.9,
  isReturnable: true,
  authorizationNumber: null,
};

test('an ordered item shows both of its prices with their currency', () => {
  expect(parseOrderDetailsItemAsProductWithSize(orderItem, 'CAD')).toMatchObject({
    gender: 'women',
    brand: { id: 0, name: 'Maison Oriel' },
    price: {
      sale: 380,
      regular: 500,
      fullFormatSale: '$380 CAD',
      fullFormatRegular: '$500 CAD',
      currency: 'CAD',
    },
    discountPercentage: 24,
    isSale: true,
    size: { sku: 's1', displaySizeName: 'M' },
  });
  const withoutDiscount = { ...orderItem, discountRate: null, formattedPrice: null };
  expect(parseOrderDetailsItemAsProductWithSize(withoutDiscount)).toMatchObject({
    discountPercentage: 0,
    isSale: false,
    price: { fullFormatSale: '', fullFormatRegular: '', currency: '' },
  });
});

test.each([9.999999999999998, 9.96, 10.0000001])(
  'a discount of %d is shown as 10',
  (discountRate) => {
    expect(parseOrderDetailsItemAsProductWithSize({ ...orderItem, discountRate })).toMatchObject({
      discountPercentageInteger: 10,
    });
  },
);

test('a returned item can come without any detail', () => {
  const item = {
    id: 1,
    brand: 'Maison Oriel',
    brandId: 12,
    formattedFullPrice: '$500 CAD',
    formattedDiscountedPrice: '$380 CAD',
    imageUrl: null,
    name: null,
    size: null,
    sku: null,
  };
  expect(parseReturnDetailsItemAsProductWithSize(item, 'CAD')).toMatchObject({
    name: '',
    images: [''],
    price: { sale: 380, regular: 500, formatSale: '$380 CAD', fullFormatRegular: '$500 CAD' },
    isSale: false,
    size: { sku: '', displaySizeName: '' },
  });
});

const draftItem = (priceSource: string, discount: number): DraftOrderItem => ({
  id: 1,
  sku: 's1',
  name: 'Wool coat',
  code: 'AB-1',
  brandId: '12',
  brandName: 'Maison Oriel',
  sizeId: null,
  sizeName: 'M',
  allCategoryIds: null,
  isLowInStock: true,
  lowStockLevel: 2,
  categoryName: 'Coats',
  isFinalSale: false,
  imageUrl: 'coat',
  prices: {
    subTotal: 380,
    subTotalFormatted: '$380',
    discount,
    discountFormatted: null,
    priceSource,
    fullPrice: 500,
    fullPriceFormatted: '$500',
    discountPercentage: 24,
    discountPercentageFormatted: null,
  },
});

test.each([
  ['markdown', 0, { isSale: true, isPrivateSale: false }],
  ['coupon', 20, { isSale: true, isPrivateSale: false }],
  ['coupon', 0, { isSale: false, isPrivateSale: false }],
  ['private_sale', 20, { isSale: false, isPrivateSale: true }],
  ['full_price', 20, { isSale: false, isPrivateSale: false }],
])('a draft-order price from %p with a discount of %d is %p', (source, discount, flags) => {
  expect(parseDraftOrderItemAsProductWithSize(draftItem(source, discount))).toMatchObject({
    ...flags,
    brand: { id: 12 },
    price: { sale: 380, regular: 500 },
    size: { stock: 2, isLowStock: true },
  });
});
