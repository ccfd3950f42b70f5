import type { Gender } from '../../base/enums';
import type { ProductFilterInput } from '../../data/catalogue/generated';
import { getPrivateSaleFilter } from '../../data/products/getPrivateSaleFilter';
import { getProductStockFilters } from '../../data/products/getProductStockFilters';
import { noSales, type SaleCheckboxes } from './saleCheckboxes';
import type { Shopper } from './useShopper';

export type ProductClauseOptions = {
  gender?: Gender;
  sales?: SaleCheckboxes;
  /** More conditions for the catalogue, added as they are. */
  filters?: ProductFilterInput;
};

type Buyer = Pick<Shopper, 'country' | 'privateSaleTags' | 'isSaleSilent'>;

/** The catalogue's condition for the products of a list. */
export const getProductClause = (
  { country, privateSaleTags, isSaleSilent }: Buyer,
  { gender, filters, sales = noSales }: ProductClauseOptions,
): ProductFilterInput => ({
  ...getProductStockFilters(country, gender),
  ...(sales.sale && { salePrice: { gt: 0 } }),
  ...(sales.privateSale && getPrivateSaleFilter(privateSaleTags)),
  ...(isSaleSilent && !sales.sale && !sales.privateSale && { salePrice: { exists: false } }),
  ...filters,
});

/** If the sale checkbox is ticked, the list also has the products of the customer's private sales. */
export const getProductClauses = (
  shopper: Buyer & Pick<Shopper, 'isEligibleForPrivateSales'>,
  asked: ProductClauseOptions,
): ProductFilterInput[] => {
  const { privateSaleTags, isEligibleForPrivateSales } = shopper;
  const clause = getProductClause(shopper, asked);
  if (!asked.sales?.sale || !isEligibleForPrivateSales || privateSaleTags.length === 0) {
    return [clause];
  }
  const { salePrice: _, ...others } = clause;
  return [clause, { ...others, ...getPrivateSaleFilter(privateSaleTags) }];
};

/** Limits a list to the related brands of a search, until the customer chooses a brand. */
export const limitToRelatedBrands = (
  names: readonly string[],
  filters: ProductFilterInput,
): ProductFilterInput =>
  names.length > 0 && !filters.brandId?.in
    ? { ...filters, brandName: { in: [...names] } }
    : filters;
