import type { Gender } from '../../base/enums';
import type { ProductFilterInput } from '../../data/catalogue/generated';
import { getPrivateSaleFilter } from '../../data/products/getPrivateSaleFilter';
import { getProductStockFilters } from '../../data/products/getProductStockFilters';
import { noSales, type SaleBoxes } from '../listing/saleBoxes';

export type Shopper = {
  country: string;
  /** Of the private sales that are open to this customer now. */
  privateSaleTags: readonly string[];
  /** A running sale that only its own listings show. */
  isSaleSilent: boolean;
};

export type Asked = {
  gender?: Gender;
  sales?: SaleBoxes;
  /** Clauses of the catalogue, added as they are. */
  filters?: ProductFilterInput;
};

const salePrice = ({ sale, privateSale }: SaleBoxes, isSaleSilent: boolean) => {
  if (sale) {
    return { salePrice: { gt: 0 } };
  }
  return isSaleSilent && !privateSale ? { salePrice: { exists: false } } : {};
};

/** Which products a search widget shows. */
export const getProductClause = (
  { country, privateSaleTags, isSaleSilent }: Shopper,
  { gender, filters, sales = noSales }: Asked,
): ProductFilterInput => ({
  ...getProductStockFilters(country, gender),
  ...salePrice(sales, isSaleSilent),
  ...(sales.privateSale && getPrivateSaleFilter(privateSaleTags)),
  ...filters,
});

/** With the sale box ticked, products of the customer's private sales are on sale too. */
export const getProductClauses = (shopper: Shopper, asked: Asked): ProductFilterInput[] => {
  const clause = getProductClause(shopper, asked);
  if (!asked.sales?.sale || shopper.privateSaleTags.length === 0) {
    return [clause];
  }
  const { salePrice: _, ...others } = clause;
  return [clause, { ...others, ...getPrivateSaleFilter(shopper.privateSaleTags) }];
};
