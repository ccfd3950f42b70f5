import { EDataSource, EFilterType, Gender } from '../../base/enums';
import type { ProductFullDetailsFragment } from '../../data/catalogue/generated';
import type { ProductSummary } from '../../data/products/productSummary';
import {
  moveTo,
  deriveProductPage,
  type ProductData,
  type ProductFacts,
  type ProductPlace,
  stopAt,
} from './productPage';

const price = {
  currencyCode: '',
  currentPrice: '$90',
  currentPriceValue: 90,
  isPrivateSale: false,
};

const summary = (id: number, images: string[]): ProductSummary => ({
  id,
  images,
  name: `Product ${id}`,
  nameEn: `Product ${id}`,
  productCode: `code-${id}`,
  isUnavailable: false,
  price,
  fullPrice: price,
});
const coat = summary(1, ['coat 1', 'coat 2']);
const scarf = summary(2, ['scarf 1', 'scarf 2']);

const details = (id: number): ProductFullDetailsFragment => ({
  id: String(id),
  display: true,
  images: [`${id} a`, `${id} b`, `${id} c`],
  productCode: `code-${id}`,
  gender: null,
  isGenderless: false,
  websiteUrl: null,
  composition: null,
  description: { en: 'Warm.' },
  name: { en: `Details ${id}` },
  brand: { id: 7, name: { en: 'Aldervane', fr: 'Aldervane FR' } },
  category: null,
  countryOrigin: null,
  price: null,
  variants: null,
  styledWithProducts: null,
});

const answers = (id: number, more: Partial<ProductData> = {}): ProductData => ({
  id: String(id),
  product: details(id),
  stock: undefined,
  areWidgetsLoaded: false,
  language: 'en',
  allowDiscount: true,
  localizeHeight: ({ cm }) => `${cm} cm`,
  ...more,
});

const inApp = { id: '1', product: coat, dataSource: EDataSource.HALCYRA };
const link = { id: '1', gender: 'femmes', brand: 'aldervane', localization: 'fr-ca' };
const aldervane = { id: 7, title: 'Aldervane', type: EFilterType.BRANDS };

const next = (place: ProductPlace | undefined, facts: Partial<ProductFacts> = {}) =>
  deriveProductPage(place, { params: inApp, answers: undefined, ...facts });

const opened = next(undefined).place;
const movedOn = moveTo(stopAt(opened, scarf), scarf);

test.each<[string, ProductPlace | undefined, Partial<ProductFacts>, string | undefined, string[]]>([
  [
    'opened from a list, before the first response',
    undefined,
    {},
    'Product 1',
    ['coat 1', 'coat 2'],
  ],
  ['opened by a link, before the first response', undefined, { params: link }, undefined, []],
  [
    'opened by a link, after the first response',
    undefined,
    { params: link, answers: answers(1) },
    'Details 1',
    ['1 a', '1 b', '1 c'],
  ],
  [
    'opened by a link, while it is fetched again after a login',
    next(undefined, { params: link, answers: answers(1) }).place,
    { params: link },
    'Details 1',
    ['1 a', '1 b', '1 c'],
  ],
  [
    'opened from a list, with the same pictures after the first response',
    opened,
    { answers: answers(1) },
    'Details 1',
    ['coat 1', 'coat 2'],
  ],
  [
    'whose carousel has stopped at another product',
    stopAt(opened, scarf),
    { answers: answers(1) },
    'Details 1',
    ['scarf 1', 'scarf 2'],
  ],
  [
    'with a product from the carousel, after a late response about the previous one',
    movedOn,
    { answers: answers(1) },
    'Product 2',
    ['scarf 1', 'scarf 2'],
  ],
  [
    'with a product from the carousel, although its route has another id',
    movedOn,
    { answers: answers(2) },
    'Details 2',
    ['scarf 1', 'scarf 2'],
  ],
  [
    'whose route has changed to another product',
    movedOn,
    { params: { id: '3', product: summary(3, ['hat']) }, answers: answers(2) },
    'Product 3',
    ['hat'],
  ],
])('a page %s', (_when, place, facts, name, images) => {
  const page = next(place, facts);
  expect([page.product?.name, page.images]).toEqual([name, images]);
});

test('the product can be bought before its size chart and its duties have arrived', () => {
  const page = next(opened, { answers: answers(1) });
  expect(page.info).toMatchObject({ description: 'Warm.', sizeChartData: { measurements: [] } });
  const complete = next(opened, {
    answers: answers(1, {
      shippingDuties: { showShippingDutiesMessage: true, shippingDutiesMessage: 'Duties are due.' },
      sizeChart: {
        guideImage: null,
        measurements: null,
        sizeSystem: null,
        modelInfo: {
          id: 1,
          photoshootedSize: 'M',
          sizes: [{ name: 'height', cm: 180, inch: 71 }],
        },
      },
    }),
  });
  expect(complete.info).toMatchObject({
    shippingDutiesMessage: 'Duties are due.',
    modelHeight: '180 cm',
    modelSize: 'M',
  });
});

const soldOut = [{ sku: 'a', stock: 0, isLowStock: false, isOutOfStock: true }];
const widgets = { areWidgetsLoaded: true };

test.each<[string, ProductPlace | undefined, Partial<ProductFacts>, object | undefined]>([
  ['no response', undefined, { params: link }, undefined],
  [
    'a missing product that was opened in the app',
    opened,
    { answers: answers(1, { product: null }) },
    { type: 'replaceWithListing', listing: { gender: Gender.Women } },
  ],
  [
    'a link to a missing product',
    undefined,
    { params: { ...link, gender: 'hommes' }, answers: answers(1, { product: null }) },
    {
      type: 'replaceWithListing',
      listing: { gender: Gender.Men, brands: ['aldervane'], localization: 'fr-ca' },
    },
  ],
  [
    'a link to a sold-out product',
    undefined,
    { params: link, answers: answers(1, { ...widgets, stock: soldOut }) },
    {
      type: 'replaceWithListing',
      listing: { gender: Gender.Women, filters: { brands: [aldervane] } },
    },
  ],
  [
    'a sold-out product that was opened in the app',
    opened,
    { answers: answers(1, { stock: soldOut }) },
    undefined,
  ],
  [
    'a sold-out product from the carousel',
    movedOn,
    { params: { ...link, product: coat }, answers: answers(2, { stock: soldOut }) },
    undefined,
  ],
  [
    'a missing product from the carousel',
    movedOn,
    { answers: answers(2, { product: null }) },
    undefined,
  ],
  [
    'a product and its widgets',
    opened,
    { answers: answers(1, widgets) },
    { type: 'reportView', gender: '' },
  ],
])('the effect of %s', (_answer, place, facts, effect) => {
  const { effect: found } = next(place, facts);
  if (effect) expect(found).toMatchObject(effect);
  else expect(found).toBeUndefined();
});

test('an effect has the same key after each response, but another key for another product', () => {
  const keyAt = (place: ProductPlace, id: number) =>
    next(place, { answers: answers(id, widgets) }).effect?.key;
  expect(keyAt(opened, 1)).toBe(keyAt(opened, 1));
  expect(keyAt(movedOn, 2)).not.toBe(keyAt(opened, 1));
});
