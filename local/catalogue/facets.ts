/*
 * Counts how many products each brand, colour, size, category and tag has, for the filter options
 * of a product list. `countBy` does the counting by id or key. Except for sizes, the facet
 * functions then walk a fixed list or tree, which sets the order and drops options without
 * products.
 */
import { categoryTree } from '../data/categories';
import type { LocalBrand, LocalCategory, LocalProduct, LocalShop, LocalTag } from '../data/types';

type CountedKey = { key: string; productCount: number };
type CountedCategory = {
  category: LocalCategory;
  productCount: number;
  children: CountedCategory[];
};
type CountedTag = { tag: LocalTag; productCount: number; children: CountedTag[] };

export function countBy<Key>(
  products: readonly LocalProduct[],
  keysOf: (product: LocalProduct) => Iterable<Key>,
): Map<Key, number> {
  const counts = new Map<Key, number>();
  for (const product of products) {
    // The set counts a product once per key, even if `keysOf` yields the key twice, as with two
    // variants of the same size name.
    for (const key of new Set(keysOf(product))) counts.set(key, (counts.get(key) ?? 0) + 1);
  }
  return counts;
}

export function brandFacets(shop: LocalShop, products: readonly LocalProduct[]) {
  const counts = countBy(products, ({ brand }) => [brand.id]);
  return shop.brands.flatMap((brand) => {
    const productCount = counts.get(brand.id);
    return productCount ? [{ brand, productCount }] : [];
  });
}

export function colorFacets(shop: LocalShop, products: readonly LocalProduct[]): CountedKey[] {
  const counts = countBy(products, ({ color }) => [color.key]);
  return shop.colors.flatMap(({ key }) => {
    const productCount = counts.get(key);
    return productCount ? [{ key, productCount }] : [];
  });
}

/** Sold-out sizes don't count. */
export function sizeFacets(products: readonly LocalProduct[]): CountedKey[] {
  const counts = countBy(products, ({ variants }) =>
    variants.filter(({ stock }) => stock > 0).map(({ size }) => size.name),
  );
  // No list of sizes sets the order here: they come in the order in which the products first show
  // them.
  return [...counts].map(([key, productCount]) => ({ key, productCount }));
}

export function categoryFacets(products: readonly LocalProduct[]): CountedCategory[] {
  // Each product counts for its whole path: one in 112 adds to 100, 110 and 112, so a parent's
  // count includes its subcategories.
  const counts = countBy(products, ({ categoryPath }) => categoryPath.map(({ id }) => id));
  const countTree = (tree: readonly LocalCategory[]): CountedCategory[] =>
    tree.flatMap((category) => {
      const productCount = counts.get(category.id);
      return productCount
        ? [{ category, productCount, children: countTree(category.children) }]
        : [];
    });
  return countTree(categoryTree);
}

export function tagFacets(shop: LocalShop, products: readonly LocalProduct[]): CountedTag[] {
  // Only a product's own tags count, without their parents. The walk reaches a child through a
  // counted parent, so a child tag shows up only if some product here also has the parent tag.
  const counts = countBy(products, ({ tags }) => tags.map(({ id }) => id));
  const countTree = (tree: readonly LocalTag[]): CountedTag[] =>
    tree.flatMap((tag) => {
      const productCount = counts.get(tag.id);
      return productCount ? [{ tag, productCount, children: countTree(tag.children) }] : [];
    });
  return countTree(shop.tags);
}

// The functions below convert counts to plain records, because the native shell gets them as JSON.

export const brandOfFacet = ({
  brand,
  productCount,
}: {
  brand: LocalBrand;
  productCount: number;
}) => ({
  id: brand.id,
  productCount,
});

/**
 * The return type is written out, because TypeScript can't infer it for a function that refers to
 * itself.
 */
export const categoryOfFacet = ({ category, productCount, children }: CountedCategory): object => ({
  id: category.id,
  productCount,
  children: children.map(categoryOfFacet),
});

export const tagOfFacet = ({ tag, productCount, children }: CountedTag): object => ({
  id: tag.id,
  name: tag.name,
  productCount,
  children: children.map(tagOfFacet),
});
