import { useState } from 'react';

import { EDataSource } from '../../../base/enums';
import { useAutoRetry } from '../../../base/useAutoRetry';
import { useGetProductCarouselQuery } from '../../../data/commerce/operations';
import { parseProductDescription } from '../../../data/products/parseProductDescription';
import type { ProductSummary } from '../../../data/products/productSummary';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCountry } from '../../../state/country';
import { useCustomer } from '../../../state/customer';
import { keepCurrentProduct, type CurrentProduct, startWith } from './carouselLayout';

type Place = {
  /** The product that the page was opened for. */
  id: string;
  skip: boolean;
};

/**
 * Returns the same objects while the customer moves through the carousel, so that its items don't render
 * again.
 */
const useSimilarProducts = ({ id, skip }: Place): ProductSummary[] => {
  const { country } = useCountry();
  const { language, languageCode } = useLanguage();
  const { customerId } = useCustomer();
  const query = useGetProductCarouselQuery({
    skip: skip || !Number(id),
    variables: { productId: Number(id), country, languageCode, customerId },
  });
  useAutoRetry(query);
  return (query.data?.getProductCarousel?.products ?? []).flatMap(
    (product) =>
      parseProductDescription({ dataSource: EDataSource.APPSYNC, product, language }) ?? [],
  );
};

type Carousel = Place & {
  opened: ProductSummary | undefined;
  onShow: CurrentProduct<ProductSummary>;
};

/** The product that the page was opened for, followed by similar ones. */
export const useCarouselProducts = ({
  opened,
  onShow,
  ...place
}: Carousel): readonly ProductSummary[] => {
  const similar = useSimilarProducts(place);
  const ids = similar.map(({ id }) => id).join();
  // Updated only for a new list, because each update can change the order of the carousel.
  const [standing, setStanding] = useState({ ids, ...onShow });
  if (ids && ids !== standing.ids) setStanding({ ids, ...onShow });
  return keepCurrentProduct(startWith(opened, similar), standing);
};
