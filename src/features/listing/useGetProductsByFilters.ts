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
import { useSalesInfo } from '../../state/salesInfo';
import { readCataloguePage, readPersonalizedPage } from './productPages';
import {
  buildPersonalizedVariables,
  buildProductVariables,
  isRecommended,
  type ListingQuery,
} from './productVariables';
import { useProductPages } from './useProductPages';
import { useShopper } from './useShopper';

/** The same function, which works out each object's result only once. */
const rememberEach = <Input extends object, Result>(work: (input: Input) => Result) => {
  const results = new WeakMap<Input, { result: Result }>();
  return (input: Input): Result => {
    const known = results.get(input) ?? { result: work(input) };
    results.set(input, known);
    return known.result;
  };
};

/** A listing that opens shows what is known, and asks for it anew. What it is changed to may be known for good. */
const anewOnce = {
  fetchPolicy: 'cache-and-network',
  nextFetchPolicy: () => 'cache-first' as const,
  notifyOnNetworkStatusChange: true,
} as const;

type Input = ListingQuery & {
  isConnected: boolean | undefined;
  onCompleted: (hasProducts: boolean) => void;
};

/** Prices are formatted only once: a page more must not work out all the pages before it again. */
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

/** Which server a listing is asked of, and with what. */
const useProductVariables = (question: ListingQuery) => {
  const { isPLPPersonalizedEnabled } = useFeatureFlag();
  const shopper = useShopper();
  return {
    isPersonalized: isPLPPersonalizedEnabled && isRecommended(question, shopper),
    catalogueVariables: buildProductVariables(question, shopper),
    personalizedVariables: buildPersonalizedVariables(question, shopper),
  };
};

/** Asks for the first page while its listing is still to be drawn. */
export const usePrefetchProducts = (question: ListingQuery): void => {
  const { isPersonalized, catalogueVariables, personalizedVariables } =
    useProductVariables(question);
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

/** The products of a listing, page by page; for members who want recommendations, their own. */
export const useGetProductsByFilters = ({ isConnected, onCompleted, ...question }: Input) => {
  const { language } = useLanguage();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  const summaries = useSummaries(language, Boolean(salesOrPrivateSalesEnabled));
  const { isPersonalized, catalogueVariables, personalizedVariables } =
    useProductVariables(question);
  const catalogue = useGetProductsQuery({
    ...anewOnce,
    variables: catalogueVariables,
    skip: isPersonalized,
    onCompleted: ({ products }) => onCompleted(Boolean(products?.edges?.length)),
  });
  const personalized = useGetPersonalizedProductsQuery({
    ...anewOnce,
    variables: personalizedVariables,
    skip: !isPersonalized,
    onCompleted: ({ getProducts }) => onCompleted(Boolean(getProducts?.collection?.length)),
  });
  const { loading, error, refetch } = isPersonalized ? personalized : catalogue;
  const reportPage = () => onCompleted(true);
  const cataloguePages = useProductPages(catalogue, readCataloguePage, reportPage);
  const personalizedPages = useProductPages(personalized, readPersonalizedPage, reportPage);
  const { nextPage, askForNextPage, reachEnd } = isPersonalized
    ? personalizedPages
    : cataloguePages;

  const products: ProductSummary[] | undefined = (
    isPersonalized
      ? personalizedPages.products?.map(summaries.ofCommerce)
      : cataloguePages.products?.map(summaries.ofCatalogue)
  )?.filter((product) => product !== undefined);

  const begin = async () => {
    if (loading) return;
    try {
      await refetch();
    } catch {
      // What was there stays.
    }
  };
  const begunSource = useRef(isPersonalized);
  const handleConnection = useEffectEvent(() => {
    if (begunSource.current === isPersonalized && products) return;
    begunSource.current = isPersonalized;
    void begin();
  });
  useEffect(() => {
    if (isConnected) handleConnection();
  }, [isConnected, isPersonalized]);

  return {
    products,
    /** The same for all pages of one list of products, and another for each other list. */
    listKey: JSON.stringify(isPersonalized ? personalizedVariables : catalogueVariables),
    isLoading: loading && !products,
    productsIsLoading: loading,
    fetchMoreProducts: reachEnd,
    nextPage,
    askForNextPage,
    /** Why there is nothing to show, when that is not the shop's answer. */
    failure: products || loading ? undefined : (error ?? 'No answer'),
    askAgain: () => void begin(),
    /** For a customer who comes back to a list that could not be loaded. */
    loadMissingProducts: () => {
      if (!products) void begin();
    },
  };
};
