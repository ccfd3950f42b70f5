import { Gender } from '../../base/enums';
import {
  filterTypes,
  filterTypeInfo,
  filterTypesWithLocalizedIds,
} from '../../data/catalogue/filterTypeInfo';
import {
  type GetProductsQueryVariables,
  OrderByField,
  type ProductFilterInput,
} from '../../data/catalogue/generated';
import type { ProductOrderBy } from '../../data/catalogue/listingParams';
import {
  type GetProductsQueryVariables as PersonalizedVariables,
  SaleType,
} from '../../data/commerce/generated';
import { genderToString } from '../../data/products/genders';
import { getFilterIds, getTagFilterIds, type QueryFilters, toClauses } from './filters/filterQuery';
import { limitToRelatedBrands, getProductClauses } from './productClauses';
import { type SaleCheckboxes, toSaleFilters } from './saleCheckboxes';
import type { Shopper } from './useShopper';

const PAGE_SIZE = 54;

export type ListingQuery = {
  gender?: Gender;
  filters: QueryFilters;
  sales: SaleCheckboxes;
  /** The names of the related brands. Ignored once the customer has chosen a brand. */
  relatedBrands: readonly string[];
  query?: string;
  orderBy?: ProductOrderBy;
};

const parseFilters = (filters: QueryFilters): ProductFilterInput => {
  const clauses = toClauses((kind) => {
    const ids = filters[kind].map((value) => String(typeof value === 'object' ? value.id : value));
    const wanted = filterTypesWithLocalizedIds.includes(kind)
      ? ids.map((id) => id.toLowerCase())
      : ids;
    return filterTypeInfo[kind].matchesAll ? getTagFilterIds(wanted) : getFilterIds(wanted);
  });
  return Object.fromEntries(Object.entries(clauses).filter(([, clause]) => clause !== undefined));
};

export const buildProductVariables = (
  { gender, filters, sales, relatedBrands, orderBy, query }: ListingQuery,
  shopper: Shopper,
): GetProductsQueryVariables => {
  const { country, language, languageSelector, privateSaleTags } = shopper;
  return {
    country,
    customerPrivateSaleTags: [...privateSaleTags],
    first: PAGE_SIZE,
    languageSelector,
    sort: orderBy
      ? {
          orderBy: [
            {
              ...orderBy,
              privateSaleNames: [...privateSaleTags],
              version: orderBy.version || '1_0',
            },
          ],
        }
      : {},
    where: getProductClauses(shopper, {
      gender,
      sales,
      filters: limitToRelatedBrands(relatedBrands, parseFilters(filters)),
    }),
    with: { country, lang: language, query },
  };
};

/**
 * Whether the commerce API can recommend products for this listing. `NewArrivals` is the sort by
 * recommendation.
 */
export const isRecommended = (
  { filters, relatedBrands, orderBy }: ListingQuery,
  { customerId }: Shopper,
): boolean =>
  customerId !== 0 &&
  orderBy?.field === OrderByField.NewArrivals &&
  relatedBrands.length === 0 &&
  filterTypes.every((kind) => filterTypeInfo[kind].commerceArgument || filters[kind].length === 0);

export const buildPersonalizedVariables = (
  { gender = Gender.Women, filters, sales, query }: ListingQuery,
  { country, language, customerId }: Shopper,
): PersonalizedVariables => ({
  country,
  language,
  gender: genderToString(gender),
  ...Object.fromEntries(
    filterTypes.flatMap((kind) => {
      const { commerceArgument } = filterTypeInfo[kind];
      return commerceArgument ? [[commerceArgument, filters[kind]]] : [];
    }),
  ),
  sort: 'recommendation-desc',
  ...toSaleFilters(sales),
  ...(filters.saleType && {
    saleType: sales.sale || sales.privateSale ? filters.saleType : SaleType.None,
  }),
  query,
  ...(customerId !== 0 && { customerId }),
});
