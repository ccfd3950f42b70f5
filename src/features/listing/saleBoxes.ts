import type { ProductListingFilters } from '../../data/catalogue/listingParams';
import { SaleType } from '../../data/commerce/generated';
import type { SalesPeriodInfo } from '../../data/prices/salesPeriods';

/** The sale that a list is limited to. At most one is ticked. */
export type SaleBoxes = { sale: boolean; privateSale: boolean };

export const noSales: SaleBoxes = { sale: false, privateSale: false };

type Period = Pick<SalesPeriodInfo, 'isCurrenlyInSalesPeriod' | 'isUserEligibleForPrivateSales'>;

/**
 * What of the boxes counts now: neither a sale that has ended nor a private one of others. As long as
 * nobody knows the sales, a link into one is taken at its word.
 */
export const getCountingSales = (
  { sale, privateSale }: SaleBoxes,
  { isCurrenlyInSalesPeriod, isUserEligibleForPrivateSales }: Period,
): SaleBoxes => ({
  sale: sale && isCurrenlyInSalesPeriod !== false,
  privateSale: privateSale && isUserEligibleForPrivateSales !== false,
});

/** As a listing's filters hold them, which are stored and sent under these names. */
export const toSaleFilters = ({
  sale,
  privateSale,
}: SaleBoxes): Pick<ProductListingFilters, 'salesOnly' | 'privateSalesOnly'> => ({
  salesOnly: sale,
  privateSalesOnly: privateSale,
});

/** A listing's filters with the sales that count, whatever sale they name. */
export const countSales = (
  filters: ProductListingFilters | undefined,
  sales: SaleBoxes,
): ProductListingFilters => ({
  ...filters,
  ...toSaleFilters(sales),
  ...(filters?.saleType && !sales.sale && !sales.privateSale && { saleType: SaleType.None }),
});

export type SaleBox = keyof SaleBoxes;

export const getOfferedBoxes = ({
  isCurrenlyInSalesPeriod,
  isUserEligibleForPrivateSales,
}: Period): SaleBox[] => [
  ...(isCurrenlyInSalesPeriod ? (['sale'] as const) : []),
  ...(isUserEligibleForPrivateSales ? (['privateSale'] as const) : []),
];

/** Ticking a box unticks the other. A box that isn't offered can't stay ticked. */
export const pressSaleBox = (
  pressed: SaleBox,
  { sale, privateSale }: SaleBoxes,
  { isCurrenlyInSalesPeriod, isUserEligibleForPrivateSales }: Period,
): SaleBoxes =>
  pressed === 'sale'
    ? { sale: !sale, privateSale: Boolean(isUserEligibleForPrivateSales) && sale && privateSale }
    : { sale: Boolean(isCurrenlyInSalesPeriod) && privateSale && sale, privateSale: !privateSale };
