import { useEffect, useEffectEvent, useMemo, useRef } from 'react';

import { useFeatureFlag } from '../../config/featureFlags';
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
import { EDataSource } from '../../state/enums';
import { useSalesInfo } from '../../state/salesInfo';
import {
  buildPersonalizedVariables,
  buildProductVariables,
  type ProductQuestion,
} from './productVariables';
import { rememberEach } from './rememberEach';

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
  const catalogue = useGetProductsQuery({
    variables: catalogueVariables,
    skip: isPersonalized,
    notifyOnNetworkStatusChange: true,
    onCompleted: ({ products }) => onCompleted(Boolean(products?.edges?.length)),
  });
  const personalized = useGetPersonalizedProductsQuery({
    variables: buildPersonalizedVariables(question, shopper),
    skip: !isPersonalized,
    notifyOnNetworkStatusChange: true,
    onCompleted: ({ getProducts }) => onCompleted(Boolean(getProducts?.collection?.length)),
  });
  const { loading, error, refetch } = isPersonalized ? personalized : catalogue;

  // Taken out first: the list stays the same one while a query only tells that it is loading.
  const edges = catalogue.data?.products?.edges;
  const collection = personalized.data?.getProducts?.collection;
  const products: ProductSummary[] | undefined = isPersonalized
    ? collection?.map(summaries.ofCommerce).filter((product) => product !== undefined)
    : edges
        ?.map(({ node }) => summaries.ofCatalogue(node))
        .filter((product) => product !== undefined);

  const askForNextPage = async () => {
    if (isPersonalized) {
      const { page, totalPages } = personalized.data?.getProducts?.meta ?? {};
      if (page && page !== totalPages) {
        await personalized.fetchMore({ variables: { page: page + 1 } });
      }
    } else {
      const { hasNextPage, endCursor } = catalogue.data?.products?.pageInfo ?? {};
      if (hasNextPage) await catalogue.fetchMore({ variables: { after: endCursor } });
    }
  };

  const continuedList = useRef<object>(undefined);
  const isPageMissing = useRef(false);
  const fetchMoreProducts = async () => {
    const list = isPersonalized ? personalized.data : catalogue.data;
    if (isConnected === false) isPageMissing.current = true;
    // Two answers at once would join the wrong pages. And a page joins the list a moment after its answer:
    // a quick thumb that asks for it again in between would never see it.
    if (loading || isConnected === false || list === continuedList.current) return;
    continuedList.current = list;
    isPageMissing.current = false;
    try {
      await askForNextPage();
    } catch {
      // The links have told of it; whoever scrolls on asks again.
      continuedList.current = undefined;
      isPageMissing.current = true;
    }
  };

  const begin = async () => {
    if (!isConnected || loading) return;
    try {
      await refetch();
    } catch {
      // What was there stays.
    }
  };
  const begunSource = useRef<boolean>(undefined);
  const handleConnection = useEffectEvent(async () => {
    if (begunSource.current !== isPersonalized || !products) {
      begunSource.current = isPersonalized;
      await begin();
    } else if (isPageMissing.current) {
      await fetchMoreProducts();
    }
  });
  useEffect(() => {
    if (isConnected) void handleConnection();
  }, [isConnected, isPersonalized]);

  return {
    products,
    /** Tells one list of products from another, however many of its pages are there. */
    listKey: JSON.stringify(catalogueVariables),
    isLoading: loading && !products,
    productsIsLoading: loading,
    fetchMoreProducts,
    /** Why there is nothing to show, when that is not the shop's answer. */
    failure: isConnected && !products && !loading ? error : undefined,
    askAgain: () => void begin(),
    /** For a customer who comes back to a list that could not be loaded. */
    loadMissingProducts: () => {
      if (!products) void begin();
    },
  };
};
