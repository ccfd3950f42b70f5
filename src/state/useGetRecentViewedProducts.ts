import { EDataSource, Gender } from '../base/enums';
import { useFeatureFlag } from '../base/settings/featureFlags';
import { useAutoRetry } from '../base/useAutoRetry';
import {
  GetRecentlyViewedProductsDocument,
  type GetRecentlyViewedProductsQueryVariables,
} from '../data/catalogue/generated';
import { useGetRecentlyViewedProductsQuery } from '../data/catalogue/operations';
import {
  GetRecentViewedProductsDocument,
  type GetRecentViewedProductsQueryVariables,
} from '../data/commerce/generated';
import { useGetRecentViewedProductsQuery } from '../data/commerce/operations';
import { catalogueEndpoint, commerceEndpoint } from '../data/operationFactory';
import { prefetchQuery } from '../data/prefetchQuery';
import { parseProductDescription } from '../data/products/parseProductDescription';
import type { ProductSummary } from '../data/products/productSummary';
import { useScreenPrefetch } from '../data/useScreenPrefetch';
import { useLanguage } from '../i18n/useLanguage';
import { useTranslation } from '../i18n/useTranslation';
import { useCountry } from './country';
import { useCustomer } from './customer';
import { useRecentlyViewedProducts } from './recentlyViewedProducts';
import { useSalesInfo } from './salesInfo';

const MOST_PRODUCTS = 15;

type RecentViewedProducts = {
  loading: boolean;
  recentlyViewedData: { products: ProductSummary[]; title: string } | undefined;
};

const useSummaryOptions = () => {
  const { language } = useLanguage();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  return { language, allowDiscount: salesOrPrivateSalesEnabled === true };
};

const useCommerceVariables = (): GetRecentViewedProductsQueryVariables => {
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  const { customerId, preferredGender } = useCustomer();
  const { recentlyViewedProductsIds } = useRecentlyViewedProducts();
  return {
    country,
    gender: preferredGender ?? Gender.Women,
    languageCode,
    recentlyViewedProductsIds: [...recentlyViewedProductsIds],
    customerId,
  };
};

const useCommerceSource = (skip: boolean): RecentViewedProducts => {
  const options = useSummaryOptions();
  const query = useGetRecentViewedProductsQuery({ skip, variables: useCommerceVariables() });
  useAutoRetry(query);
  const { data, loading } = query;
  const widget = data?.getHomeWidgets?.homeWidgets.find(
    (homeWidget) => homeWidget.__typename === 'HomeWidgetRecent',
  );
  if (!widget) {
    return { loading, recentlyViewedData: undefined };
  }
  const products = (widget.collection ?? [])
    .filter((product) => product !== null)
    .slice(0, MOST_PRODUCTS)
    .map((product) =>
      parseProductDescription({ ...options, dataSource: EDataSource.APPSYNC, product }),
    )
    .filter((product) => product !== undefined);
  return { loading, recentlyViewedData: { products, title: widget.title ?? '' } };
};

const useCatalogueVariables = (): GetRecentlyViewedProductsQueryVariables => {
  const { language, languageCode } = useLanguage();
  const { country } = useCountry();
  const { customerPrivateSaleTags } = useCustomer();
  const { recentlyViewedProductsIds } = useRecentlyViewedProducts();
  return {
    customerPrivateSaleTags: [...customerPrivateSaleTags],
    country,
    languageSelector: language,
    first: MOST_PRODUCTS,
    with: { lang: languageCode, country },
    where: { id: { in: recentlyViewedProductsIds.map(String) } },
  };
};

const useCatalogueSource = (skip: boolean): RecentViewedProducts => {
  const { t } = useTranslation();
  const { recentlyViewedProductsIds: ids } = useRecentlyViewedProducts();
  const options = useSummaryOptions();

  const query = useGetRecentlyViewedProductsQuery({
    skip: skip || ids.length === 0,
    variables: useCatalogueVariables(),
  });
  useAutoRetry(query);
  const { data, loading } = query;
  const edges = data?.products?.edges;
  if (!edges?.length) {
    return { loading, recentlyViewedData: undefined };
  }
  const products = edges
    .map(({ node }) =>
      parseProductDescription({ ...options, dataSource: EDataSource.HALCYRA, product: node }),
    )
    .filter((product) => product !== undefined)
    .sort((left, right) => ids.indexOf(left.id) - ids.indexOf(right.id));
  return { loading, recentlyViewedData: { products, title: t('search.recentlyViewed') } };
};

/**
 * The products that the customer has viewed, newest first. A feature flag decides which server they come
 * from.
 */
export const useGetRecentViewedProducts = (): RecentViewedProducts => {
  const { isMobileRecentlyViewedFromFederationEnabled: isFromCatalogue } = useFeatureFlag();
  const fromCommerce = useCommerceSource(isFromCatalogue);
  const fromCatalogue = useCatalogueSource(!isFromCatalogue);
  return isFromCatalogue ? fromCatalogue : fromCommerce;
};

/** Prefetches the viewed products while the screen that shows them is still being rendered. */
export const usePrefetchRecentViewedProducts = (): void => {
  const { isMobileRecentlyViewedFromFederationEnabled: isFromCatalogue } = useFeatureFlag();
  const { recentlyViewedProductsIds: ids } = useRecentlyViewedProducts();
  const ofCommerce = useCommerceVariables();
  const ofCatalogue = useCatalogueVariables();
  useScreenPrefetch(() => {
    if (!isFromCatalogue) {
      prefetchQuery(commerceEndpoint, GetRecentViewedProductsDocument, ofCommerce);
    } else if (ids.length > 0) {
      prefetchQuery(catalogueEndpoint, GetRecentlyViewedProductsDocument, ofCatalogue);
    }
  });
};
