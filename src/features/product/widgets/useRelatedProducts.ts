import { EDataSource, type Gender } from '../../../base/enums';
import { useAutoRetry } from '../../../base/useAutoRetry';
import type { GetRelatedProductsQuery } from '../../../data/catalogue/generated';
import { useGetRelatedProductsQuery } from '../../../data/catalogue/operations';
import { parseProductDescription } from '../../../data/products/parseProductDescription';
import type { ProductSummary } from '../../../data/products/productSummary';
import { useGQLIncludeLanguages } from '../../../i18n/useGQLIncludeLanguages';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCountry } from '../../../state/country';
import { useCustomer } from '../../../state/customer';
import { useSalesInfo } from '../../../state/salesInfo';

const MOST = 12;

type RelatedTo = { gender?: Gender; brandId?: number; categoryId?: number };

/** More products of the same brand and of the same category. Fetched once all three values are known. */
export const useRelatedProducts = ({ gender, brandId, categoryId }: RelatedTo) => {
  const { country } = useCountry();
  const { language } = useLanguage();
  const { languageSelector } = useGQLIncludeLanguages();
  const { customerPrivateSaleTags } = useCustomer();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  const query = useGetRelatedProductsQuery({
    skip: !gender || !brandId || !categoryId,
    variables: {
      country,
      languageSelector,
      customerPrivateSaleTags: [...customerPrivateSaleTags],
      first: MOST,
      gender: gender ?? '',
      brandId: String(brandId ?? ''),
      categoryId: String(categoryId ?? ''),
      with: { country, lang: language },
    },
  });

  useAutoRetry(query);
  const { data } = query;

  const toSummaries = (list: GetRelatedProductsQuery['sameBrandProducts']): ProductSummary[] =>
    (list?.edges ?? []).flatMap(
      ({ node }) =>
        parseProductDescription({
          dataSource: EDataSource.HALCYRA,
          product: node,
          language,
          allowDiscount: Boolean(salesOrPrivateSalesEnabled),
        }) ?? [],
    );

  return data?.sameBrandProducts && data.sameCategoryProducts
    ? {
        sameBrandProducts: toSummaries(data.sameBrandProducts),
        sameCategoryProducts: toSummaries(data.sameCategoryProducts),
      }
    : undefined;
};
