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
  /** Of the product that the page was opened for. */
  id: string;
  skip: boolean;
};

/** Their records stay the same while the customer moves among them. */
const useSimilarProducts = ({ id, skip }: Place): ProductSummary[] => {
  const { country } = useCountry();
  const { language, languageCode } = useLanguage();
  const { customerId } = useCustomer();
  const question = useGetProductCarouselQuery({
    skip: skip || !Number(id),
    variables: { productId: Number(id), country, languageCode, customerId },
  });
  useAutoRetry(question);
  return (question.data?.getProductCarousel?.products ?? []).flatMap(
    (product) =>
      parseProductDescription({ dataSource: EDataSource.APPSYNC, product, language }) ?? [],
  );
};

type Carousel = Place & {
  opened: ProductSummary | undefined;
  onShow: CurrentProduct<ProductSummary>;
};

/** The product that the page was opened for, and those that are like it. */
export const useCarouselProducts = ({
  opened,
  onShow,
  ...place
}: Carousel): readonly ProductSummary[] => {
  const similar = useSimilarProducts(place);
  const ids = similar.map(({ id }) => id).join();
  // Noted as each list comes: from then on the customer moves among its products.
  const [standing, setStanding] = useState({ ids, ...onShow });
  if (ids && ids !== standing.ids) setStanding({ ids, ...onShow });
  return keepCurrentProduct(startWith(opened, similar), standing);
};
