import type { ProductFilterInput } from '../catalogue/generated';

/** Selects the products that are reduced in these private sales. Without `tags`, it selects all products. */
export const getPrivateSaleFilter = (tags: readonly string[]): ProductFilterInput =>
  tags.length > 0 ? { discountPrice: { name: tags.join(','), gt: 0 } } : {};
