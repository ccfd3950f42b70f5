import type { HomeWidget } from '../../base/quenta/homePageResponse';
import {
  findFirstContent,
  getEntryKeys,
  getEntryLayouts,
  getHeaderInversion,
  getPullDistances,
  leaveOutBanners,
} from './homeListLayout';
import { readHomeWidgets } from './homePage';
import { parseItemDimensions } from './widgets/productRowLayout';

const page = (...widgets: object[]): HomeWidget[] =>
  readHomeWidgets(JSON.parse(JSON.stringify(widgets)));
const products = (layout: string, ...ids: number[]) => ({
  __typename: 'HomeWidgetProduct',
  widgetId: layout,
  layout: `HomeWidgetProduct${layout}`,
  collection: ids.map((id) => ({ id })),
});
const brands = (count: number) => ({
  __typename: 'HomeWidgetBrand',
  widgetId: 'designers',
  brands: Array.from({ length: count }, (_, id) => ({ id, name: `Designer ${id}` })),
});
const hero = { __typename: 'HomeWidgetHero', widgetId: 'hero' };
const banner = { __typename: 'HomeWidgetBanner', widgetId: 'news', layout: 'HomeWidgetBanner' };
const recent = { __typename: 'HomeWidgetRecent', widgetId: 'recent' };

test.each([
  ['HomeWidgetProductM', 100, 138],
  ['HomeWidgetProductXL', 100, 138],
  ['HomeWidgetProductXSTwoRows', 62, 80],
  ['HomeWidgetWishList', 240, 353],
  ['HomeWidgetNobodyKnows', 100, 138],
])('a product of %s on a screen of 375 points', (layout, width, height) => {
  expect(parseItemDimensions(375, layout)).toEqual({ width, height });
});

it('places each entry below the previous one', () => {
  const widgets = page(
    hero,
    banner,
    products('M', 1),
    products('XSTwoRows', 2),
    products('XSThreeRows', 3),
    brands(5),
    recent,
  );
  const layouts = getEntryLayouts(widgets, 375);
  expect(layouts.map(({ length }) => length)).toEqual([225, 40, 168, 215, 305, 144, 168]);
  expect(layouts.map(({ offset }) => offset)).toEqual([0, 225, 265, 433, 648, 953, 1097]);
});

it('gives each entry a unique key, even if the page has the same products twice', () => {
  const widgets = page(products('M', 1, 23), products('XL', 1, 23), hero, products('M'));
  const keys = getEntryKeys(widgets);
  expect(keys.slice(0, 3)).toEqual(['123', '123/1', 'hero']);
  expect(new Set(keys).size).toBe(4);
});

it('hides a dismissed banner, but no other widget with the same id', () => {
  const others = page({ ...banner, widgetId: 'other' }, { ...recent, widgetId: 'news' });
  expect(leaveOutBanners([...page(banner), ...others], ['news'])).toEqual(others);
});

test.each([
  [[hero, banner, brands(1)], 2],
  [[hero, recent, products('M', 1), brands(1)], 2],
  [[hero, recent], -1],
])('the first row of products or designers, case %#', (widgets, place) => {
  expect(findFirstContent(page(...widgets))).toBe(place);
});

test.each([
  [0, 1],
  [180, 1],
  [202.5, 0.5],
  [225, 0],
  [900, 0],
])('scrolled by %d points, the header over a hero is inverted by %d', (offset, inversion) => {
  expect(getHeaderInversion(offset, 45)).toBe(inversion);
});

test.each([
  [true, { height: 102, trigger: 1.8 * 102, rest: 122 }],
  [false, { height: 102, trigger: 1.8 * 102, rest: 102 }],
])('how far a list is pulled, with a hero: %s', (hasHero, distances) => {
  expect(getPullDistances(92, hasHero)).toEqual(distances);
});

it('reads a page with missing and malformed lists', () => {
  const torn = { ...hero, brands: 'none', categories: [null], collection: [null, { text: 'Hi' }] };
  const lists = { brands: [], categories: [], collection: [{ text: 'Hi' }] };
  expect(readHomeWidgets([null]).concat(page(torn))).toEqual([
    { ...hero, ...lists, fullCollectionCount: null },
  ]);
});
