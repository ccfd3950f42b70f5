import { Gender } from '../../base/enums';
import { filterTypeInfo, linkableFilterTypes } from '../../data/catalogue/filterTypeInfo';
import type {
  ProductListingFilters,
  ProductListingParams,
  ProductOrderBy,
} from '../../data/catalogue/listingParams';
import { SaleType } from '../../data/commerce/generated';
import type { SalesPeriodInfo } from '../../data/prices/salesPeriods';
import { getSEOLanguageCodeFromLocalization } from '../../i18n/getSEOLanguageCodeFromLocalization';
import { ERoute } from '../../navigation/routes';
import type { AllCategoriesAndBrands } from '../../platform/catalogueMetadata/contract';
import { getFilters } from './filters/filterQuery';
import { getCategoryAndBrandFilters } from './linkFilters';
import { type ListingSort, deriveSort } from './listingSort';
import type { ListingQuery } from './productVariables';
import { getActiveSales, type SaleCheckboxes } from './saleCheckboxes';

/** Everything that a listing depends on, except its route. */
export type ListingFacts = {
  preferredGender: Gender | null;
  /** Undefined until the customer has been read from the store. */
  isLoggedIn: boolean | undefined;
  period: SalesPeriodInfo;
  /** Undefined until the native shell has delivered it. */
  catalogue: AllCategoriesAndBrands | undefined;
  markdownSort: ProductOrderBy | undefined;
};

type Listing = {
  /** The route's parameters. The texts of a link are already replaced by filters where possible. */
  params: ProductListingParams;
  /** The changes that make the route's parameters equal to `params`. */
  missingInRoute: Partial<ProductListingParams> | undefined;
  /** Whether to open the login, because a guest has opened a private sale. */
  asksForLogin: boolean;
  gender: Gender;
  /** The sale in the route's parameters, whether or not it is open to the customer. */
  askedSales: SaleCheckboxes;
  sales: SaleCheckboxes;
  /** Empty while the listing shows the related brands that the search has found. */
  searchText: string | undefined;
  sort: ListingSort;
};

/**
 * Turns the names in a link into filters. `readLists` clears the route parameters for which filters were
 * found.
 */
const readLinkLists = (
  params: ProductListingParams,
  gender: Gender,
  catalogue: AllCategoriesAndBrands | undefined,
) => {
  const { brandFilters, categoryFilters } = getCategoryAndBrandFilters(catalogue, {
    gender,
    brandsParam: params.brands,
    categoriesParam: params.categories,
    languageCode: getSEOLanguageCodeFromLocalization(params.localization),
  });
  const named: ProductListingFilters = { brands: brandFilters, categories: categoryFilters };
  const found = linkableFilterTypes.flatMap((kind) => {
    const { fromLink } = filterTypeInfo[kind];
    const items =
      typeof fromLink === 'function'
        ? params[kind]?.flatMap((text) => {
            const id = fromLink(text);
            return id ? { id, title: text, type: kind } : [];
          })
        : named[kind];
    return items?.length ? [[kind, items] as const] : [];
  });
  return {
    readLists: Object.fromEntries(found.map(([kind]) => [kind, undefined])),
    filters: Object.fromEntries(found),
  };
};

const readSales = (params: ProductListingParams, isEligible: boolean | null): SaleCheckboxes => {
  const { saleType, salesOnly, privateSalesOnly } = params.filters ?? {};
  if (saleType) {
    return {
      sale: saleType === SaleType.All || saleType === SaleType.Markdown,
      privateSale: saleType === SaleType.Private,
    };
  }
  const asksPrivateSale = Boolean(params['private-sale']);
  return {
    sale: Boolean(salesOnly || (asksPrivateSale ? !isEligible : params.sale)),
    privateSale: Boolean(privateSalesOnly || (asksPrivateSale && isEligible)),
  };
};

/** Empty while the related brands of a search are listed, because they replace the text search. */
export const getSearchText = ({
  relatedBrands,
  query,
  q,
}: Pick<ProductListingParams, 'relatedBrands' | 'query' | 'q'>): string | undefined =>
  relatedBrands?.length ? '' : (query ?? q);

export const deriveListing = (
  previousSort: ListingSort | undefined,
  routeParams: ProductListingParams,
  facts: ListingFacts,
): Listing => {
  const gender = routeParams.gender ?? facts.preferredGender ?? Gender.Women;
  const { readLists, filters } = readLinkLists(routeParams, gender, facts.catalogue);
  const opensPrivateSale =
    Boolean(routeParams['private-sale']) &&
    (facts.isLoggedIn ||
      (facts.isLoggedIn === false && facts.period.isCurrenlyInPrivateSalesPeriod));

  const changedFilters: ProductListingFilters = {
    ...filters,
    ...(opensPrivateSale && { saleType: SaleType.Private }),
  };
  const missingInRoute =
    Object.keys(changedFilters).length > 0
      ? {
          ...readLists,
          ...(opensPrivateSale && { 'private-sale': undefined }),
          filters: { ...routeParams.filters, ...changedFilters },
        }
      : undefined;
  const params = missingInRoute ? { ...routeParams, ...missingInRoute } : routeParams;

  const askedSales = readSales(params, facts.period.isUserEligibleForPrivateSales);
  const sales = getActiveSales(askedSales, facts.period);
  const searchText = getSearchText(params);
  return {
    params,
    missingInRoute,
    // The login isn't opened again after the customer has closed it.
    asksForLogin:
      Boolean(opensPrivateSale) &&
      !facts.isLoggedIn &&
      routeParams.referringScreen !== ERoute.LOGIN_REGISTER,
    gender,
    askedSales,
    sales,
    searchText,
    sort: deriveSort(previousSort, {
      params,
      searchText,
      isSaleShown: sales.sale || sales.privateSale,
      markdownSort: facts.markdownSort,
    }),
  };
};

export const toListingQuery = ({
  params,
  gender,
  sales,
  searchText,
  sort,
}: Listing): ListingQuery => ({
  gender,
  filters: getFilters(params.filters ?? {}),
  sales,
  relatedBrands: params.relatedBrands?.map(({ name }) => name) ?? [],
  query: searchText,
  orderBy: sort.orderBy,
});
