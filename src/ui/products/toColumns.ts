/** Arranges products in columns of `rows` items, which are filled from top to bottom. */
export const toColumns = <Product>(products: readonly Product[], rows: number): Product[][] =>
  Array.from({ length: Math.ceil(products.length / rows) }, (_, column) =>
    products.slice(column * rows, (column + 1) * rows),
  );
