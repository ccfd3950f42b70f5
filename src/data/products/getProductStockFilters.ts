/** The `where` condition for products that are in stock and listed in this country. */
export function getProductStockFilters(country: string, gender?: string) {
  return {
    inStock: { equals: 'true' },
    displayable: { equals: 'true' },
    channel: { equals: 'website' },
    regularPrice: { gt: 0 },
    listableCountry: { in: [country] },
    ...(gender && { gender: { equals: gender } }),
  };
}
