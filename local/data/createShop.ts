import { brands } from './brands';
import { categoryTree, pruneTree } from './categories';
import { createClock, DAY } from './clock';
import { colors } from './colors';
import { createCountries } from './countries';
import { createProducts } from './createProducts';
import { createRandom } from './random';
import { tags } from './tags';
import type { LocalCategory, LocalDepartment, LocalProduct, LocalShop } from './types';

type ShopOptions = {
  /** The same seed gives the same shop. */
  seed?: number;
  productCount?: number;
};

/**
 * Products by seed and count. They are kept, because creating them takes a while and each test opens a new
 * shop.
 */
const ranges = new Map<string, LocalProduct[]>();

/** Copies the variants, because orders change their stock. Nothing else of a product changes. */
const copyVariants = (product: LocalProduct): LocalProduct => ({
  ...product,
  variants: product.variants.map((variant) => ({ ...variant })),
});

export function createShop({ seed = 26, productCount = 2000 }: ShopOptions = {}): LocalShop {
  const name = `${seed}/${productCount}`;
  const products = ranges.get(name) ?? createProducts(createRandom(seed), productCount, brands);
  ranges.set(name, products);
  return shopOf(products.map(copyVariants));
}

/** A shop with the given products, such as the few that a test needs. */
export function shopOf(products: LocalProduct[]): LocalShop {
  const treeOf = (department: LocalDepartment): LocalCategory[] =>
    pruneTree(
      categoryTree,
      new Set(
        products
          .filter((product) => product.department === department)
          .flatMap(({ categoryPath }) => categoryPath.map(({ id }) => id)),
      ),
    );
  const clock = createClock();
  return {
    products,
    productById: new Map(products.map((product) => [product.id, product])),
    productBySku: new Map(
      products.flatMap((product) => product.variants.map(({ sku }) => [sku, product] as const)),
    ),
    brands,
    categories: {
      men: treeOf('men'),
      women: treeOf('women'),
      'everything-else': treeOf('everything-else'),
    },
    tags,
    colors,
    countries: createCountries(),
    sales: {
      publicStart: clock.now() - 10 * DAY,
      publicEnd: clock.now() + 20 * DAY,
      privateStart: clock.now() - 10 * DAY,
      privateEnd: clock.now() + 20 * DAY,
    },
    settings: {},
    clock,
  };
}
