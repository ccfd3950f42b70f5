import { useEffect, useEffectEvent } from 'react';

import { useAutoRetry } from '../../base/useAutoRetry';
import { prefetchQuery } from '../../data/prefetchQuery';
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
  /** As far as it is known before the catalogue has answered. */
  productCode: string | undefined;
  /** Far down in the stack nothing is asked. */
  skip: boolean;
  /** What lies further down is asked for afterwards. */
  hasOpened: boolean;
};

/** Writes a person's height in the unit that the customer is used to. */
const useLocalizedMeasurement = () => {
  const { t } = useTranslation();
  const { language } = useLanguage();
  const { country } = useCountry();
  const isInFeet = isHeightInFeet(country, language);
  const localizeHeight = ({ cm, inch }: Length): string | undefined =>
    isInFeet ? convertInchesToFeet(inch, t) : convertValueToFixedDecimal(cm, t);
  return { localizeHeight };
};

/** What is known from earlier shows at once, and is asked for anew. */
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

/** Asks for what stands at the top of a product's page while that is still to be drawn. */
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

/** Asks both servers about one product. */
export const useProductData = ({ id, productCode: knownCode, skip, hasOpened }: ProductQuery) => {
  const { language, languageCode } = useLanguage();
  const { country } = useCountry();
  const { customerId } = useCustomer();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  const { localizeHeight } = useLocalizedMeasurement();

  const place = { country, languageCode };
  // A link may name anything; the commerce API knows numbers only.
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

  // Every product has a size: an empty list says nothing about them.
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
    /** Only while nothing is known of the product's sizes and texts. */
    failure: data ? undefined : error,
    retry: () => void details.refetch().catch(() => {}),
    stock: answers.stock,
    widgets: {
      styledWith: styledWith.products,
      othersHaveViewed: getOthersHaveViewedProducts(widgets.data?.getProductWidgets),
    },
  };
};
