/*
 * Invents the shop's products from one stream of random numbers. createProducts makes them one by
 * one, then adds outfits, which need the finished list, and hands the result to promoteShowcase
 * last. Within createProduct the department limits the kinds, the kind limits the materials, and
 * the material can limit the colours, so they are chosen in that order. All draws share one
 * Random: adding, removing or moving a draw changes what the same seed gives from there on.
 */
import { figureKindOf } from '../images/figureKinds';
import { findCategoryPath } from './categories';
import { DAY } from './clock';
import { colors, findColor } from './colors';
import { currencies } from './countries';
import { compositionOf } from './materials';
import type { Material } from './materials';
import { productKinds } from './productKinds';
import type { ProductKind } from './productKinds';
import { writeProductTexts } from './productTexts';
import type { Random } from './random';
import { promoteShowcase } from './showcaseProducts';
import { sizesOf } from './sizes';
import { tags } from './tags';
import { DEPARTMENTS } from './types';
import type {
  LocalBrand,
  LocalColor,
  LocalDepartment,
  LocalPrice,
  LocalProduct,
  LocalSizeKind,
  LocalVariant,
} from './types';

/** The day when the newest product was added. It is fixed, so that the shop is the same at every start. */
const NEWEST = Date.UTC(2026, 11, 1);

/**
 * Of ten products in a row, five are for women, four for men and one for everything-else, so
 * createProduct splits 2000 products into 1000, 800 and 200.
 */
const DEPARTMENT_OF_TEN: readonly LocalDepartment[] = [
  'women',
  'men',
  'women',
  'men',
  'women',
  'everything-else',
  'men',
  'women',
  'men',
  'women',
];

/** Most products have one of these colours. Colours that are listed several times are more frequent. */
const QUIET = [
  'black',
  'black',
  'black',
  'white',
  'off-white',
  'grey',
  'charcoal',
  'navy',
  'brown',
  'beige',
  'khaki',
  'tan',
];

/** The names of a product's pictures. The local shop draws one for each. */
function viewsOf({ shape }: ProductKind, department: LocalDepartment): string[] {
  // Shapes without a figure kind get neither a worn picture nor one of the back.
  if (!figureKindOf(shape)) return ['front', 'still', 'detail', 'texture'];
  const worn = department === 'everything-else' ? 'still' : 'figure';
  return ['front', worn, 'back', 'detail', 'texture'];
}

/**
 * These names become the keys of privateSales in each price. lowestPrice looks amounts up by the
 * same names, so the spelling must match.
 */
const PRIVATE_SALES = ['atelier-preview', 'friends-of-korvel', 'winter-private'] as const;

/**
 * Picks a kind with a chance in proportion to its weight, by subtracting weights until the
 * remainder drops below zero. With weights 9, 7 and 6 the sum is 22; a draw of 0.5 gives 11, then
 * 2, then -5, so the second kind wins.
 */
function pickWeighted(random: Random, kinds: readonly ProductKind[]): ProductKind {
  let rest = random.next() * kinds.reduce((sum, kind) => sum + kind.weight, 0);
  for (const kind of kinds) {
    rest -= kind.weight;
    if (rest < 0) return kind;
  }
  // Reached when no subtraction goes below zero, as with an empty sum or a rounding error in the
  // last step.
  return random.pick(kinds);
}

function pickColor(random: Random, kind: ProductKind, material: Material): LocalColor {
  if (material === 'denim')
    return findColor(random.pick(['blue', 'light blue', 'navy', 'black', 'grey']));
  if (kind.details === 'jewellery')
    return findColor(random.pick(['silver', 'silver', 'gold', 'black']));
  // Denim and jewellery have returned by now. About a third of the other products skip the quiet
  // list and take any colour except silver and gold.
  if (random.chance(0.68)) return findColor(random.pick(QUIET));
  return random.pick(colors.filter(({ key }) => key !== 'silver' && key !== 'gold'));
}

function createPrices(random: Random, kind: ProductKind): Record<string, LocalPrice> {
  const [from, to] = kind.price;
  // Most products cost little for their kind; a few are very expensive.
  const dollars = from + (to - from) * random.next() ** 2.2;
  // The markdown and the private sale factors are drawn once, outside the loop over currencies, so
  // a product has the same discounts in each currency before rounding.
  const markdown = random.chance(0.34)
    ? random.pick([0.85, 0.8, 0.7, 0.65, 0.6, 0.5, 0.4])
    : undefined;
  const privateSales = random.chance(0.22)
    ? random
        .some(PRIVATE_SALES, random.whole(1, 2))
        .map((name) => [name, random.pick([0.75, 0.7, 0.6, 0.55])] as const)
    : [];
  return Object.fromEntries(
    currencies.map(({ code, rate, step }) => {
      // Converts first and rounds to the currency's step afterwards, with one step as the minimum.
      // For 100 dollars and a factor of 0.7, CAD gives 95.2 and becomes 95, while JPY gives 10360
      // and becomes 10400.
      const amount = (factor: number) =>
        Math.max(step, Math.round((dollars * rate * factor) / step) * step);
      const price: LocalPrice = {
        regular: amount(1),
        privateSales: Object.fromEntries(
          privateSales.map(([name, factor]) => [name, amount(factor)]),
        ),
      };
      if (markdown !== undefined) price.sale = amount(markdown);
      return [code, price];
    }),
  );
}

function createVariants(random: Random, code: string, kind: LocalSizeKind): LocalVariant[] {
  const all = sizesOf(kind);
  // Long size runs lose up to one size at the start and two at the end. Runs of six or fewer stay
  // whole, so one-size products keep their size.
  const first = all.length > 6 ? random.whole(0, 1) : 0;
  // One draw for the whole product sets the stock of all its sizes to 0; otherwise each size can
  // still be sold out by itself.
  const isSoldOut = random.chance(0.04);
  return all
    .slice(first, all.length > 6 ? all.length - random.whole(0, 2) : all.length)
    .map((size) => ({
      sku: `${code}${String(size.displayOrder + 1).padStart(2, '0')}`,
      stock: isSoldOut || random.chance(0.16) ? 0 : random.pick([1, 2, 3, 4, 5, 6, 8, 12, 20]),
      size,
    }));
}

function createProduct(random: Random, index: number, brands: readonly LocalBrand[]): LocalProduct {
  const department = DEPARTMENT_OF_TEN[index % DEPARTMENT_OF_TEN.length] ?? 'women';
  const kind = pickWeighted(
    random,
    productKinds.filter(({ departments }) => departments.includes(department)),
  );
  const brand = random.pick(brands.filter(({ departments }) => departments.includes(department)));
  const material = random.pick(kind.materials);
  const color = pickColor(random, kind, material);
  // Ids follow from the index alone: index 6 gives 100143. The id is part of the code, and the
  // code is part of each SKU, which keeps the SKUs of different products apart.
  const id = 100_101 + index * 7;
  const code = `26${index % 2 === 0 ? 2 : 1}${String(brand.id).padStart(3, '0')}${department === 'men' ? 'M' : 'F'}${id}`;
  const sizeKind =
    typeof kind.sizes === 'string' ? kind.sizes : (kind.sizes[department] ?? 'letter');
  return {
    id,
    code,
    brand,
    department,
    categoryPath: findCategoryPath(kind.category),
    ...writeProductTexts(random, kind, color, material),
    composition: compositionOf(material, kind.details === 'outer' || kind.details === 'bag'),
    color,
    shape: kind.shape,
    images: viewsOf(kind, department).map(
      (view) => `/images/__IMAGE_PARAMS__/products/${id}/${view}.jpg`,
    ),
    tags: tags.flatMap((tag) => (random.chance(0.7) ? [tag, random.pick(tag.children)] : [])),
    sizeKind,
    variants: createVariants(random, code, sizeKind),
    prices: createPrices(random, kind),
    isFinalSale: random.chance(0.06),
    isDisplayed: !random.chance(0.01),
    excludedCountries: random.chance(0.05) ? random.some(['cn', 'jp', 'kr', 'au', 'gb'], 2) : [],
    countryOrigin: random.pick(['IT', 'IT', 'PT', 'FR', 'JP', 'GB', 'CA', 'ES', 'TR', 'CN']),
    styledWith: [],
    createdAt: NEWEST - Math.floor(random.next() ** 1.5 * 540 * DAY),
    popularity: random.next(),
  };
}

/** Gives products an outfit: products of other kinds from the same department. */
function addOutfits(random: Random, products: readonly LocalProduct[]) {
  for (const department of DEPARTMENTS) {
    const own = products.filter((product) => product.department === department);
    for (const product of own) {
      // Dropping products of the same shape also drops the product itself. It can leave fewer than
      // the number drawn below, so an outfit has at most five products.
      const others = random
        .some(own.slice(0, 400), 12)
        .filter(({ shape }) => shape !== product.shape);
      product.styledWith = others.slice(0, random.whole(0, 5)).map(({ id }) => id);
    }
  }
}

export function createProducts(
  random: Random,
  count: number,
  brands: readonly LocalBrand[],
): LocalProduct[] {
  const products = Array.from({ length: count }, (_, index) =>
    createProduct(random, index, brands),
  );
  addOutfits(random, products);
  promoteShowcase(products, NEWEST);
  return products;
}
