/*
 * Builds a complete product from an `id` and the few members that a test sets. Members with a
 * short form, such as a colour's key or a category's id, are taken out of the argument and looked
 * up. The others stay in `rest`, which is spread last and so overrides the defaults.
 */
import { findCategoryPath } from './categories';
import { findColor } from './colors';
import { currencies } from './countries';
import { sizesOf } from './sizes';
import { toTexts } from './texts';
import type { LocalProduct, LocalSizeKind } from './types';

type Sample = Partial<Omit<LocalProduct, 'prices' | 'color' | 'variants' | 'brand'>> & {
  id: number;
  brand?: string;
  brandId?: number;
  category?: number;
  color?: string;
  sizeKind?: LocalSizeKind;
  /** Pieces left, by the name of the size. */
  stock?: Record<string, number>;
  regular?: number;
  sale?: number;
  privateSales?: Record<string, number>;
};

/** A product for a test's own small shop. The test sets only the members that matter to it. */
export function sampleProduct({
  brand = 'Aldervane',
  brandId = 1,
  category = 111,
  color = 'black',
  sizeKind = 'letter',
  stock = { M: 3 },
  regular = 100,
  sale,
  privateSales = {},
  ...rest
}: Sample): LocalProduct {
  // The currencies share this one object: 100 means 100 in each, and changing one currency's price
  // later would change the others too.
  const price = { regular, privateSales, ...(sale !== undefined && { sale }) };
  const nothing = toTexts(['']);
  // Variants follow the order of the size scale. `{ M: 3 }` with id 7 gives one variant with the
  // sku "7-M"; a stock name that the scale lacks gives none.
  return {
    code: `code-${rest.id}`,
    brand: {
      id: brandId,
      name: brand,
      seoKeyword: { en: brand.toLowerCase(), fr: brand.toLowerCase() },
      departments: ['women'],
    },
    department: 'women',
    categoryPath: findCategoryPath(category),
    name: nothing,
    description: nothing,
    composition: nothing,
    color: findColor(color),
    shape: 't-shirt',
    images: [],
    tags: [],
    sizeKind,
    variants: sizesOf(sizeKind)
      .filter(({ name }) => name in stock)
      .map((size) => ({ sku: `${rest.id}-${size.name}`, size, stock: stock[size.name] ?? 0 })),
    prices: Object.fromEntries(currencies.map(({ code }) => [code, price])),
    isFinalSale: false,
    isDisplayed: true,
    excludedCountries: [],
    countryOrigin: 'IT',
    styledWith: [],
    createdAt: rest.id,
    popularity: 0,
    ...rest,
  };
}
