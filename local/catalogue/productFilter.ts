import { findCountry, priceIn } from '../data/prices';
import type { LocalDepartment, LocalProduct, LocalShop } from '../data/types';

/** A condition on one field. Text fields use the first three members, prices the others. */
type Condition = {
  equals?: string | null;
  in?: string[] | null;
  andIn?: string[] | null;
  /** Names of private sales, separated by commas. */
  name?: string | null;
  gt?: number | null;
  exists?: boolean | null;
};

/** One entry of a request's `where` list. */
export type ProductFilter = { [field: string]: Condition | null | undefined };

/** Matches the products of a department that customers in this country can buy now. */
export const offeredIn = (country: string, department: LocalDepartment): ProductFilter => ({
  inStock: { equals: 'true' },
  displayable: { equals: 'true' },
  listableCountry: { in: [country.toLowerCase()] },
  gender: { equals: department },
});

type ProductTest = (product: LocalProduct) => boolean;

const TEXT_FIELDS: Record<string, (product: LocalProduct, value: string) => boolean> = {
  inStock: (product, value) => String(product.variants.some(({ stock }) => stock > 0)) === value,
  displayable: (product, value) => String(product.isDisplayed) === value,
  channel: (_, value) => value === 'website',
  listableCountry: (product, value) => !product.excludedCountries.includes(value.toLowerCase()),
  gender: (product, value) =>
    value === product.department || (value === 'all' && product.department === 'everything-else'),
  id: (product, value) => String(product.id) === value,
  brandId: (product, value) => String(product.brand.id) === value,
  brandName: (product, value) => product.brand.name === value,
  categoryId: (product, value) => String(product.categoryPath.at(-1)?.id) === value,
  allCategoryIds: (product, value) => product.categoryPath.some(({ id }) => String(id) === value),
  primaryColor: (product, value) => product.color.key === value.toLowerCase(),
  // Sold-out sizes don't count.
  size: (product, value) =>
    product.variants.some(({ size, stock }) => size.name === value && stock > 0),
  tagIds: (product, value) => product.tags.some(({ id }) => id === value),
};

const AMOUNT_FIELDS = new Set(['regularPrice', 'salePrice', 'discountPrice']);

function testText(field: string, condition: Condition): ProductTest {
  const has = TEXT_FIELDS[field];
  if (!has) throw new Error(`The catalogue can't filter by "${field}"`);
  const { equals, in: some, andIn: every } = condition;
  return (product) =>
    (equals == null || has(product, equals)) &&
    (some == null || some.some((value) => has(product, value))) &&
    (every == null || every.every((value) => has(product, value)));
}

function testAmount(
  shop: LocalShop,
  country: string,
  field: string,
  condition: Condition,
): ProductTest {
  const place = findCountry(shop, country);
  const names = condition.name?.split(',') ?? [];
  const { gt, exists } = condition;
  return (product) => {
    const price = priceIn(product, place);
    const amounts =
      field === 'regularPrice'
        ? [price.regular]
        : field === 'salePrice'
          ? [price.sale]
          : names.map((name) => price.privateSales[name]);
    const known = amounts.filter((amount) => amount !== undefined);
    return (
      (gt == null || known.some((amount) => amount > gt)) &&
      (exists == null || known.length > 0 === exists)
    );
  };
}

/** A product passes if it meets all conditions of at least one entry. Without entries, all products pass. */
export function createProductTest(
  shop: LocalShop,
  country: string,
  where: readonly ProductFilter[],
): ProductTest {
  if (where.length === 0) return () => true;
  const entries = where.map((filter) =>
    Object.entries(filter).flatMap(([field, condition]) => {
      if (!condition) return [];
      return AMOUNT_FIELDS.has(field)
        ? [testAmount(shop, country, field, condition)]
        : [testText(field, condition)];
    }),
  );
  return (product) => entries.some((tests) => tests.every((test) => test(product)));
}

/** Removes the condition on `field`, so that its filter also lists the options that aren't chosen. */
export function withoutChoice(where: readonly ProductFilter[], field: string): ProductFilter[] {
  return where.map((filter) => ({ ...filter, [field]: null }));
}
