import { EDataSource } from '../../../base/enums';
import { useAskedAgain } from '../../../base/useAskedAgain';
import { useGetProductCarouselQuery } from '../../../data/commerce/operations';
import { parseProductDescription } from '../../../data/products/parseProductDescription';
import type { ProductSummary } from '../../../data/products/productSummary';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCountry } from '../../../state/country';
import { useCustomer } from '../../../state/customer';
import { startWith } from './carouselLayout';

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
  useAskedAgain(question);
  return (question.data?.getProductCarousel?.products ?? []).flatMap(
    (product) =>
      parseProductDescription({ dataSource: EDataSource.APPSYNC, product, language }) ?? [],
  );
};

/** The product that the page was opened for, and those that are like it. */
export const useCarouselProducts = ({
  opened,
  ...place
}: Place & { opened: ProductSummary | undefined }): readonly ProductSummary[] =>
  startWith(opened, useSimilarProducts(place));
