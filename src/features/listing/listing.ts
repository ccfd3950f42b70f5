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

/** What a listing depends on besides its route. */
export type ListingFacts = {
  preferredGender: Gender | null;
  /** Undefined until it has been read. */
  isLoggedIn: boolean | undefined;
  period: SalesPeriodInfo;
  /** Missing until the shell has delivered it. */
  catalogue: AllCategoriesAndBrands | undefined;
  markdownSort: ProductOrderBy | undefined;
};

type Listing = {
  /** The route's parameters with all that could be read from a link in its place. */
  params: ProductListingParams;
  /** What the route doesn't hold yet. */
  missingInRoute: Partial<ProductListingParams> | undefined;
  /** A private sale is open, and only its members see its prices. */
  asksForLogin: boolean;
  gender: Gender;
  /** The sale that the route asks for. It counts again as soon as it is offered again. */
  askedSales: SaleCheckboxes;
  sales: SaleCheckboxes;
  /** Empty, and no search, while the brands that a search found are listed. */
  searchText: string | undefined;
  sort: ListingSort;
};

/** The filters that a link asks for, and which of its lists are done. Others wait for the catalogue. */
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

/** The words lead to nothing themselves while the brands that they have led to are listed. */
export const getSearchText = ({
  relatedBrands,
  query,
  q,
}: Pick<ProductListingParams, 'relatedBrands' | 'query' | 'q'>): string | undefined =>
  relatedBrands?.length ? '' : (query ?? q);

/** The one step from what was listed to what is listed now. */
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
    // Who has just closed the login has answered already.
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

/** What the shop is asked for. */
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
