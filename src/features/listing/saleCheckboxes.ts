import type { ProductListingFilters } from '../../data/catalogue/listingParams';
import type { SalesPeriodInfo } from '../../data/prices/salesPeriods';

/** The sale that a list is limited to. At most one of the two is true. */
export type SaleCheckboxes = { sale: boolean; privateSale: boolean };

export const noSales: SaleCheckboxes = { sale: false, privateSale: false };

type Period = Pick<SalesPeriodInfo, 'isCurrenlyInSalesPeriod' | 'isUserEligibleForPrivateSales'>;

/**
 * Unticks sales that aren't open to this customer. Until the app knows which sales are open, the boxes stay
 * as they are.
 */
export const getActiveSales = (
  { sale, privateSale }: SaleCheckboxes,
  { isCurrenlyInSalesPeriod, isUserEligibleForPrivateSales }: Period,
): SaleCheckboxes => ({
  sale: sale && isCurrenlyInSalesPeriod !== false,
  privateSale: privateSale && isUserEligibleForPrivateSales !== false,
});

/** Returns the sale checkboxes under the names that filters use in routes and requests. */
export const toSaleFilters = ({
  sale,
  privateSale,
}: SaleCheckboxes): Pick<ProductListingFilters, 'salesOnly' | 'privateSalesOnly'> => ({
  salesOnly: sale,
  privateSalesOnly: privateSale,
});

export type SaleCheckbox = keyof SaleCheckboxes;

export const getOfferedSaleCheckboxes = ({
  isCurrenlyInSalesPeriod,
  isUserEligibleForPrivateSales,
}: Period): SaleCheckbox[] => [
  ...(isCurrenlyInSalesPeriod ? (['sale'] as const) : []),
  ...(isUserEligibleForPrivateSales ? (['privateSale'] as const) : []),
];

/** Ticking one box unticks the other. A box that isn't offered is unticked, too. */
export const toggleSaleCheckbox = (
  pressed: SaleCheckbox,
  { sale, privateSale }: SaleCheckboxes,
  { isCurrenlyInSalesPeriod, isUserEligibleForPrivateSales }: Period,
): SaleCheckboxes =>
  pressed === 'sale'
    ? { sale: !sale, privateSale: Boolean(isUserEligibleForPrivateSales) && sale && privateSale }
    : { sale: Boolean(isCurrenlyInSalesPeriod) && privateSale && sale, privateSale: !privateSale };
