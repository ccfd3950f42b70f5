import { useEffect, useEffectEvent, useMemo, useRef } from 'react';

import { EDataSource } from '../../base/enums';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import type { ProductDetailsFragment } from '../../data/catalogue/generated';
import { OrderByField } from '../../data/catalogue/generated';
import { useGetProductsQuery } from '../../data/catalogue/operations';
import type { ProductFragment } from '../../data/commerce/generated';
import { useGetProductsQuery as useGetPersonalizedProductsQuery } from '../../data/commerce/operations';
import { parseProductDescription } from '../../data/products/parseProductDescription';
import type { ProductSummary } from '../../data/products/productSummary';
import { useGQLIncludeLanguages } from '../../i18n/useGQLIncludeLanguages';
import { useLanguage } from '../../i18n/useLanguage';
import { useCountry } from '../../state/country';
import { useCustomer } from '../../state/customer';
import { useSalesInfo } from '../../state/salesInfo';
import { readCataloguePage, readPersonalizedPage } from './productPages';
import {
  buildPersonalizedVariables,
  buildProductVariables,
  type ProductQuestion,
} from './productVariables';
import { rememberEach } from './rememberEach';
import { useProductPages } from './useProductPages';

type Input = ProductQuestion & {
  isConnected: boolean | undefined;
  onCompleted: (hasProducts: boolean) => void;
};

const useShopper = () => {
  const { country } = useCountry();
  const { language } = useLanguage();
  const { languageSelector } = useGQLIncludeLanguages();
  const { customerId, customerPrivateSaleTags } = useCustomer();
  const { isUserEligibleForPrivateSales } = useSalesInfo();
  const { isMobileSilentSaleEnabled } = useFeatureFlag();
  return {
    country,
    language,
    languageSelector,
    customerId: customerId ?? 0,
    privateSaleTags: customerPrivateSaleTags,
    isEligibleForPrivateSales: Boolean(isUserEligibleForPrivateSales),
    isSaleSilent: isMobileSilentSaleEnabled,
  };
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

/** The products of a listing, page by page; for members who want recommendations, their own. */
export const useGetProductsByFilters = ({ isConnected, onCompleted, ...question }: Input) => {
  const { isPLPPersonalizedEnabled } = useFeatureFlag();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  const shopper = useShopper();
  const summaries = useSummaries(shopper.language, Boolean(salesOrPrivateSalesEnabled));
  const isPersonalized =
    isPLPPersonalizedEnabled &&
    shopper.customerId !== 0 &&
    question.orderBy?.field === OrderByField.NewArrivals &&
    question.relatedBrands.length === 0;

  const catalogueVariables = buildProductVariables(question, shopper);
  const personalizedVariables = buildPersonalizedVariables(question, shopper);
  const catalogue = useGetProductsQuery({
    variables: catalogueVariables,
    skip: isPersonalized,
    notifyOnNetworkStatusChange: true,
    onCompleted: ({ products }) => onCompleted(Boolean(products?.edges?.length)),
  });
  const personalized = useGetPersonalizedProductsQuery({
    variables: personalizedVariables,
    skip: !isPersonalized,
    notifyOnNetworkStatusChange: true,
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
  const begunSource = useRef<boolean>(undefined);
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
    /** Tells one list of products from another, however many of its pages are there. */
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
