/*
 * Checks the generated shop as a whole: repeatability, unique SKUs, sold-out products, documented
 * examples and size names. Most checks use the default seed and count, so a change in the order of
 * random draws can move the examples to other products.
 */
import { createShop } from './createShop';
import { sizeLabel } from './sizes';

test('the same seed gives the same shop, and some products are sold out', () => {
  const few = { seed: 5, productCount: 50 };
  expect(createShop(few).products).toEqual(createShop(few).products);

  const shop = createShop();
  const women = shop.products.filter(({ department }) => department === 'women');
  expect(women.length).toBeGreaterThanOrEqual(600);
  // productBySku keeps one product for each SKU, so a duplicate would hide a product from lookups.
  const skus = shop.products.flatMap(({ variants }) => variants.map(({ sku }) => sku));
  expect(new Set(skus).size).toBe(skus.length);
  expect(shop.products.some(({ variants }) => variants.every(({ stock }) => stock === 0))).toBe(
    true,
  );
});

test('the example products in SWITCHES.md still have the properties described there', () => {
  const { productById } = createShop();
  expect(productById.get(100388)).toMatchObject({ sizeKind: 'one-size' });
  expect(productById.get(100143)).toMatchObject({ sizeKind: 'men-shoe' });
  expect(productById.get(100101)?.prices.CAD).toHaveProperty('sale');
  expect(productById.get(100129)?.prices.CAD).toMatchObject({
    privateSales: { 'atelier-preview': expect.any(Number) },
  });
  // A missing product gives undefined instead of false, so this also fails when the id no longer
  // exists.
  expect(productById.get(100472)?.variants.some(({ stock }) => stock > 0)).toBe(false);
  expect(productById.get(100171)?.excludedCountries).toEqual(['cn', 'gb']);
});

test('no two sizes of a product have the same name, in any country', () => {
  const { countries, products } = createShop();
  const twins = products.flatMap(({ id, variants }) =>
    countries
      .filter((country) => {
        // Labels depend on the country, so sizes that differ in one country could share a name in
        // another.
        const names = variants.map(({ size }) => sizeLabel(size, country));
        return new Set(names).size < names.length;
      })
      .map(({ code }) => `${id} in ${code}`),
  );
  // Comparing with an empty list makes a failure print the products and countries concerned.
  expect(twins).toEqual([]);
});
