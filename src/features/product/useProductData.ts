import { useEffect, useEffectEvent } from 'react';

import { useAutoRetry } from '../../base/useAutoRetry';
import { GetProductDocument } from '../../data/catalogue/generated';
import { useGetProductQuery } from '../../data/catalogue/operations';
import { GetProductStockDocument } from '../../data/commerce/generated';
import {
  useGetProductShippingDutiesQuery,
  useGetProductSizeChartQuery,
  useGetProductStockQuery,
  useGetProductWidgetsQuery,
} from '../../data/commerce/operations';
import { catalogueEndpoint, commerceEndpoint } from '../../data/operationFactory';
import { prefetchQuery } from '../../data/prefetchQuery';
import { useScreenPrefetch } from '../../data/useScreenPrefetch';
import { Language } from '../../i18n/languages';
import { useGQLIncludeLanguages } from '../../i18n/useGQLIncludeLanguages';
import { useLanguage } from '../../i18n/useLanguage';
import { useTranslation } from '../../i18n/useTranslation';
import type { ProductDetailRouteParams } from '../../navigation/routeParams';
import { monitoring } from '../../platform/monitoring';
import { useCountry } from '../../state/country';
import { useCustomer } from '../../state/customer';
import { useSalesInfo } from '../../state/salesInfo';
import { EImageVariant } from '../../ui/images/imageVariants';
import { useImagePreloader } from '../../ui/images/usePreloadImages';
import {
  convertInchesToFeet,
  convertValueToFixedDecimal,
  isHeightInFeet,
  type Length,
} from './measurements';
import type { ProductData } from './productPage';
import { getOthersHaveViewedProducts, getStyledWithProducts } from './widgets/productWidgets';

type ProductQuery = {
  id: string;
  /** Known if the product comes from a list. Otherwise the catalogue returns it. */
  productCode: string | undefined;
  /** Set for pages deep down in the navigation stack: they fetch nothing. */
  skip: boolean;
  /** False while the page slides in. Data for its lower part is fetched only after that. */
  hasOpened: boolean;
};

/** Formats a person's height in the unit that is usual for the customer's country and language. */
const useLocalizedMeasurement = () => {
  const { t } = useTranslation();
  const { language } = useLanguage();
  const { country } = useCountry();
  const isInFeet = isHeightInFeet(country, language);
  const localizeHeight = ({ cm, inch }: Length): string | undefined =>
    isInFeet ? convertInchesToFeet(inch, t) : convertValueToFixedDecimal(cm, t);
  return { localizeHeight };
};

const fetchPolicy = 'cache-and-network';

const useDetailsVariables = (id: string) => {
  const { t } = useTranslation();
  const { language } = useLanguage();
  const { languageSelector } = useGQLIncludeLanguages();
  const { country } = useCountry();
  const { customerPrivateSaleTags } = useCustomer();
  return {
    id,
    country,
    language,
    languageSelector,
    customerPrivateSaleTags: [...customerPrivateSaleTags],
    websiteUrlTranslations: {
      everythingElse: t('url.everythingElseSlug'),
      men: t('url.menSlug'),
      women: t('url.womenSlug'),
      product: language === Language.fr ? 'produit' : 'product',
    },
  };
};

/** Prefetches the data for the top of a product's page while the page is still being rendered. */
export const usePrefetchProduct = ({ id, product }: ProductDetailRouteParams) => {
  const variables = useDetailsVariables(id);
  const preload = useImagePreloader();
  const productCode = product?.productCode;
  useScreenPrefetch(() => {
    preload([product?.images[0]], EImageVariant.PRODUCT_DETAIL);
    prefetchQuery(catalogueEndpoint, GetProductDocument, variables, fetchPolicy);
    if (productCode) {
      prefetchQuery(commerceEndpoint, GetProductStockDocument, { productCode }, fetchPolicy);
    }
  });
};

/** Fetches everything about one product, from the catalogue and from the commerce API. */
export const useProductData = ({ id, productCode: knownCode, skip, hasOpened }: ProductQuery) => {
  const { language, languageCode } = useLanguage();
  const { country } = useCountry();
  const { customerId } = useCustomer();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  const { localizeHeight } = useLocalizedMeasurement();

  const place = { country, languageCode };
  // The id in a link can be any text, but the commerce API accepts only numbers.
  const productId = Number(id);
  const isSkipped = skip || !productId;

  const details = useGetProductQuery({ fetchPolicy, skip, variables: useDetailsVariables(id) });
  const { data, error } = details;
  const productCode = data?.product?.productCode ?? knownCode ?? '';
  const stock = useGetProductStockQuery({
    fetchPolicy,
    skip: skip || !productCode,
    variables: { productCode },
  });
  const sizeChart = useGetProductSizeChartQuery({
    skip: isSkipped,
    variables: { ...place, id: productId },
  });
  const widgets = useGetProductWidgetsQuery({
    skip: isSkipped || !hasOpened,
    variables: { ...place, productId, customerId },
  });
  const duties = useGetProductShippingDutiesQuery({
    fetchPolicy: 'no-cache',
    skip: isSkipped || !hasOpened,
    variables: { ...place, productId },
  });

  // Every product has at least one size, so an empty list means that the stock isn't known.
  const stockBySize = stock.data?.getProductStock?.stockBySize;
  useAutoRetry(details);
  useAutoRetry(stock);
  useAutoRetry(sizeChart);
  useAutoRetry(widgets);
  useAutoRetry(duties);

  const allowDiscount = Boolean(salesOrPrivateSalesEnabled);
  const styledWith = getStyledWithProducts(data?.product?.styledWithProducts, {
    language,
    allowDiscount,
  });
  const withoutPrice = styledWith.withoutPrice.join();
  const reportMissingPrices = useEffectEvent(() => {
    const message = 'Price data missing for styled with products';
    monitoring.addError(message, 'custom', message, {
      productId: id,
      country,
      styledWithProductIds: styledWith.withoutPrice,
    });
  });
  useEffect(() => {
    if (withoutPrice) reportMissingPrices();
  }, [withoutPrice]);

  const answers: ProductData = {
    id,
    product: data?.product,
    stock: stockBySize?.length ? stockBySize : undefined,
    sizeChart: sizeChart.data?.getProductSizeChart,
    shippingDuties: duties.data?.getProductDetail,
    areWidgetsLoaded: Boolean(widgets.data),
    language,
    allowDiscount,
    localizeHeight,
  };
  return {
    answers,
    /** Why the product's details could not be fetched. Undefined if an earlier response has them. */
    failure: data ? undefined : error,
    retry: () => void details.refetch().catch(() => {}),
    stock: answers.stock,
    widgets: {
      styledWith: styledWith.products,
      othersHaveViewed: getOthersHaveViewedProducts(widgets.data?.getProductWidgets),
    },
  };
};
