import { useEffect, useEffectEvent, useMemo, useRef } from 'react';

import { EDataSource } from '../../base/enums';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { prefetchQuery } from '../../data/prefetchQuery';
import { GetProductsDocument, type ProductDetailsFragment } from '../../data/catalogue/generated';
import { useGetProductsQuery } from '../../data/catalogue/operations';
import {
  GetProductsDocument as GetPersonalizedProductsDocument,
  type ProductFragment,
} from '../../data/commerce/generated';
import { useGetProductsQuery as useGetPersonalizedProductsQuery } from '../../data/commerce/operations';
import { catalogueEndpoint, commerceEndpoint } from '../../data/operationFactory';
import { useScreenPrefetch } from '../../data/useScreenPrefetch';
import { parseProductDescription } from '../../data/products/parseProductDescription';
import type { ProductSummary } from '../../data/products/productSummary';
import { useLanguage } from '../../i18n/useLanguage';
import { network } from '../../platform/network';
import { useSalesInfo } from '../../state/salesInfo';
import { useLoadFailure } from '../../ui/feedback/useLoadFailure';
import { readCataloguePage, readPersonalizedPage } from './productPages';
import {
  buildPersonalizedVariables,
  buildProductVariables,
  isRecommended,
  type ListingQuery,
} from './productVariables';
import { useProductPages } from './useProductPages';
import { useShopper } from './useShopper';

/** Calls `work` only once for each object. */
const rememberEach = <Input extends object, Result>(work: (input: Input) => Result) => {
  const results = new WeakMap<Input, { result: Result }>();
  return (input: Input): Result => {
    const known = results.get(input) ?? { result: work(input) };
    results.set(input, known);
    return known.result;
  };
};

/**
 * Shows cached products when a listing opens, and requests them again. After a change of filters or sort,
 * cached products are enough.
 */
const listingFetchPolicy = {
  fetchPolicy: 'cache-and-network',
  nextFetchPolicy: () => 'cache-first' as const,
  notifyOnNetworkStatusChange: true,
} as const;

type Input = ListingQuery & {
  isConnected: boolean | undefined;
  onCompleted: (hasProducts: boolean) => void;
};

/** Memoised for each product, so that a new page doesn't format the prices of all earlier pages again. */
const useSummaries = (language: string, allowDiscount: boolean) =>
  useMemo(
    () => ({
      ofCatalogue: rememberEach((product: ProductDetailsFragment) =>
        parseProductDescription({
          product,
          dataSource: EDataSource.HALCYRA,
          language,
          allowDiscount,
        }),
      ),
      ofCommerce: rememberEach((product: ProductFragment) =>
        parseProductDescription({ product, dataSource: EDataSource.APPSYNC, language }),
      ),
    }),
    [language, allowDiscount],
  );

/** The variables for both servers, and which of the servers gets the request. */
const useProductVariables = (listingQuery: ListingQuery) => {
  const { isPLPPersonalizedEnabled } = useFeatureFlag();
  const shopper = useShopper();
  return {
    isPersonalized: isPLPPersonalizedEnabled && isRecommended(listingQuery, shopper),
    catalogueVariables: buildProductVariables(listingQuery, shopper),
    personalizedVariables: buildPersonalizedVariables(listingQuery, shopper),
  };
};

/** Prefetches the first page while the listing is still being rendered. */
export const usePrefetchProducts = (listingQuery: ListingQuery): void => {
  const { isPersonalized, catalogueVariables, personalizedVariables } =
    useProductVariables(listingQuery);
  useScreenPrefetch(() => {
    if (isPersonalized) {
      prefetchQuery(
        commerceEndpoint,
        GetPersonalizedProductsDocument,
        personalizedVariables,
        'no-cache',
      );
    } else {
      prefetchQuery(catalogueEndpoint, GetProductsDocument, catalogueVariables, 'no-cache');
    }
  });
};

/**
 * The products of a listing, page by page. Members who sort by recommendation get personal recommendations.
 */
export const useGetProductsByFilters = ({ isConnected, onCompleted, ...listingQuery }: Input) => {
  const { language } = useLanguage();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  const summaries = useSummaries(language, Boolean(salesOrPrivateSalesEnabled));
  const { isPersonalized, catalogueVariables, personalizedVariables } =
    useProductVariables(listingQuery);
  const catalogue = useGetProductsQuery({
    ...listingFetchPolicy,
    variables: catalogueVariables,
    skip: isPersonalized,
    onCompleted: ({ products }) => onCompleted(Boolean(products?.edges?.length)),
  });
  const personalized = useGetPersonalizedProductsQuery({
    ...listingFetchPolicy,
    variables: personalizedVariables,
    skip: !isPersonalized,
    onCompleted: ({ getProducts }) => onCompleted(Boolean(getProducts?.collection?.length)),
  });
  const { loading, error, refetch } = isPersonalized ? personalized : catalogue;
  const reportPage = () => onCompleted(true);
  const cataloguePages = useProductPages(catalogue, readCataloguePage, reportPage);
  const personalizedPages = useProductPages(personalized, readPersonalizedPage, reportPage);
  const { nextPage, fetchNextPage, reachEnd } = isPersonalized ? personalizedPages : cataloguePages;

  const products: ProductSummary[] | undefined = (
    isPersonalized
      ? personalizedPages.products?.map(summaries.ofCommerce)
      : cataloguePages.products?.map(summaries.ofCatalogue)
  )?.filter((product) => product !== undefined);

  const refetchOnline = async () => {
    // Asks the phone again, because `isConnected` may be out of date.
    if (!(await network.state()).isConnected) throw new Error('The phone is offline');
    await refetch();
  };
  const listKey = JSON.stringify(isPersonalized ? personalizedVariables : catalogueVariables);
  const { failure, isLoading, retry } = useLoadFailure(
    { loading, error, refetch: refetchOnline },
    !products,
    listKey,
  );

  const begin = () => {
    // If the request fails, the products that are already shown stay.
    if (!loading) refetch().catch(() => {});
  };
  const loadedSource = useRef(isPersonalized);
  const handleConnection = useEffectEvent(() => {
    if (loadedSource.current === isPersonalized && products) return;
    loadedSource.current = isPersonalized;
    begin();
  });
  useEffect(() => {
    if (isConnected) handleConnection();
  }, [isConnected, isPersonalized]);

  return {
    products,
    /** All pages of a list have the same key. Every other list has another one. */
    listKey,
    isLoading: isLoading && !products,
    productsIsLoading: loading,
    fetchMoreProducts: reachEnd,
    nextPage,
    fetchNextPage,
    /** Set if no products could be loaded. An empty result is no failure. */
    failure,
    retry,
    /** Called when the customer returns to the listing, in case its products couldn't be loaded before. */
    loadMissingProducts: () => {
      if (!products) begin();
    },
  };
};
