import type { ProductListingFilters } from '../../data/catalogue/listingParams';
import type { SalesPeriodInfo } from '../../data/prices/salesPeriods';

/** The sale that a list is limited to. At most one is ticked. */
export type SaleBoxes = { sale: boolean; privateSale: boolean };

export const noSales: SaleBoxes = { sale: false, privateSale: false };

type Period = Pick<SalesPeriodInfo, 'isCurrenlyInSalesPeriod' | 'isUserEligibleForPrivateSales'>;

/**
 * What of the boxes counts now: neither a sale that has ended nor a private one of others. As long as
 * nobody knows the sales, a link into one counts.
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
