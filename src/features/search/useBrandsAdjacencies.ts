import type { Gender } from '../../base/enums';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { FallbackType } from '../../data/catalogue/generated';
import type { RelatedBrand } from '../../data/catalogue/listingParams';
import { localizedName } from '../../data/catalogue/localizedName';
import type { ProductSummary } from '../../data/products/productSummary';
import { useLanguage } from '../../i18n/useLanguage';
import type { SaleCheckboxes } from '../listing/saleCheckboxes';
import { useGetProducts } from './productQueries';
import { brandOption } from './searchOptions';

const noProducts: ProductSummary[] = [];

type Input = { query: string; gender: Gender; sales: SaleCheckboxes };

/** Designers that the catalogue suggests for a text, with some of their products. */
export const useBrandsAdjacencies = ({ query, ...asked }: Input) => {
  const { language } = useLanguage();
  const { isDegradedEnhancedSearchEnabled } = useFeatureFlag();
  const { products, fallback, loading } = useGetProducts({
    ...asked,
    query,
    take: 9,
    fallbacks: FallbackType.BrandSuggestion,
    skip: !query || isDegradedEnhancedSearchEnabled,
  });
  const relatedBrands = fallback?.brandSuggestions?.map(({ id, name }): RelatedBrand => ({
    id,
    name: localizedName(language, name),
  }));
  return {
    relatedBrands,
    relatedBrandsListItems: relatedBrands?.map(brandOption),
    relatedBrandsProducts: (relatedBrands && products) ?? noProducts,
    loadingProducts: loading,
  };
};
