import { useGetProductCarouselQuery } from '../../../data/commerce/operations';
import { parseProductDescription } from '../../../data/products/parseProductDescription';
import type { ProductSummary } from '../../../data/products/productSummary';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCountry } from '../../../state/country';
import { useCustomer } from '../../../state/customer';
import { EDataSource } from '../../../state/enums';
import { useAskedAgain } from '../../../state/useAskedAgain';
import { startWith } from './carouselLayout';

type CarouselQuestion = {
  /** Of the product that the page was opened for. */
  id: string;
  opened: ProductSummary | undefined;
  skip: boolean;
};

/** The product that the page was opened for, and those that are like it. */
export const useCarouselProducts = ({
  id,
  opened,
  skip,
}: CarouselQuestion): readonly ProductSummary[] => {
  const { country } = useCountry();
  const { language, languageCode } = useLanguage();
  const { customerId } = useCustomer();
  const question = useGetProductCarouselQuery({
    skip: skip || !Number(id),
    variables: { productId: Number(id), country, languageCode, customerId },
  });
  useAskedAgain(question);
  const products = (question.data?.getProductCarousel?.products ?? []).flatMap(
    (product) =>
      parseProductDescription({ dataSource: EDataSource.APPSYNC, product, language }) ?? [],
  );
  return startWith(opened, products);
};
