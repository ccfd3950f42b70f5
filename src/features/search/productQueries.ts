import { EDataSource, type Gender } from '../../base/enums';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useAutoRetry } from '../../base/useAutoRetry';
import { OrderByField, OrderByOption, type FallbackType } from '../../data/catalogue/generated';
import type { ProductOrderBy } from '../../data/catalogue/listingParams';
import { useGetProductsFallbacksQuery, useGetProductsQuery } from '../../data/catalogue/operations';
import { parseProductDescription } from '../../data/products/parseProductDescription';
import { useSalesInfo } from '../../state/salesInfo';
import { useLoadFailure } from '../../ui/feedback/useLoadFailure';
import {
  getProductClause,
  getProductClauses,
  type ProductClauseOptions,
} from '../listing/productClauses';
import { noSales, type SaleCheckboxes } from '../listing/saleCheckboxes';
import { useShopper } from '../listing/useShopper';

type FallbacksInput = ProductClauseOptions & {
  query?: string;
  skip?: boolean;
  fallbacks?: FallbackType;
};

type ProductsInput = FallbacksInput & { take: number; orderBy?: ProductOrderBy };

const SHORTEST_QUERY = 2;

/** Whether a text is too short to search for. Undefined means that no search is wanted. */
export const isTooShort = (query?: string): boolean =>
  query !== undefined && query.length < SHORTEST_QUERY;

export const trendingOrder: ProductOrderBy = {
  direction: OrderByOption.Desc,
  field: OrderByField.Trending,
  version: '1_0',
};

const useOptions = ({ query, fallbacks }: FallbacksInput) => {
  const { country, language } = useShopper();
  return { country, lang: language, query, ...(fallbacks && { fallbacks: [fallbacks] }) };
};

/** Products for a short row. `fallback` has the alternatives that the catalogue suggests. */
export const useGetProducts = (input: ProductsInput) => {
  const { take, orderBy, query, skip = false, sales = noSales } = input;
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  const shopper = useShopper();
  const { country, language, languageSelector, privateSaleTags } = shopper;

  const isSkipped = skip || isTooShort(query);
  const result = useGetProductsQuery({
    variables: {
      country,
      customerPrivateSaleTags: [...privateSaleTags],
      first: take,
      languageSelector,
      sort: orderBy ? { orderBy: [orderBy] } : {},
      where: getProductClauses(shopper, input),
      with: useOptions(input),
    },
    skip: isSkipped,
    notifyOnNetworkStatusChange: true,
  });
  const { data, loading } = result;
  const { failure, retry } = useLoadFailure(result, !isSkipped && !data);

  const isSaleShown = !shopper.isSaleSilent || sales.sale || sales.privateSale;
  const allowDiscount = salesOrPrivateSalesEnabled === true && isSaleShown;
  return {
    // The cached list may have more than `take` products, because longer rows use it, too.
    products: data?.products?.edges
      ?.slice(0, take)
      .map(({ node }) =>
        parseProductDescription({
          allowDiscount,
          product: node,
          dataSource: EDataSource.HALCYRA,
          language,
        }),
      )
      .filter((product) => product !== undefined),
    meta: data?.products?.paginationInfo,
    fallback: data?.products?.metadata?.fallbacks,
    failure,
    retry,
    loading,
  };
};

type TrendingInput = {
  gender: Gender;
  sales?: SaleCheckboxes;
  skip?: boolean;
};

export const useGetTrendingProducts = ({ gender, sales, skip = false }: TrendingInput) => {
  const { isDegradedEnhancedSearchEnabled } = useFeatureFlag();
  return useGetProducts({
    gender,
    sales,
    take: 9,
    orderBy: trendingOrder,
    skip: skip || isDegradedEnhancedSearchEnabled,
  });
};

/** Finds out which other departments have something for a search, without requesting products. */
export const useGetProductsFallbacks = (input: FallbacksInput) => {
  const { isDegradedEnhancedSearchEnabled } = useFeatureFlag();
  const shopper = useShopper();
  const result = useGetProductsFallbacksQuery({
    variables: {
      languageSelector: shopper.languageSelector,
      where: [getProductClause(shopper, input)],
      with: useOptions(input),
    },
    skip: input.skip || isDegradedEnhancedSearchEnabled || isTooShort(input.query),
  });
  useAutoRetry(result);
  const { data, loading } = result;
  return { fallback: data?.products?.metadata?.fallbacks, loading };
};
