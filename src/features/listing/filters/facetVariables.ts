import { EFilterType, type Gender } from '../../../base/enums';
import type { GetFacetsQueryVariables } from '../../../data/catalogue/generated';
import type { FilterItem, ProductListingFilters } from '../../../data/catalogue/listingParams';
import { getPrivateSaleFilter } from '../../../data/products/getPrivateSaleFilter';
import { getProductStockFilters } from '../../../data/products/getProductStockFilters';
import { getSelectedFilterIds, getSelectedTagFilterIds } from './filterQuery';

type FacetQuestion = {
  selection: readonly FilterItem[];
  sale: Pick<ProductListingFilters, 'salesOnly' | 'privateSalesOnly'>;
  gender?: Gender;
  query?: string;
  country: string;
  language: string;
  privateSaleTags: readonly string[];
  isSilentSaleEnabled: boolean;
  includeTags: boolean;
};

const saleClauses = ({ sale, privateSaleTags, isSilentSaleEnabled }: FacetQuestion) => ({
  ...(sale.salesOnly && { salePrice: { gt: 0 } }),
  ...(sale.privateSalesOnly && getPrivateSaleFilter(privateSaleTags)),
  ...(isSilentSaleEnabled &&
    !sale.salesOnly &&
    !sale.privateSalesOnly && { salePrice: { exists: false } }),
});

/** Asks what else there is to choose among the products that are chosen so far. */
export const buildFacetVariables = (question: FacetQuestion): GetFacetsQueryVariables => {
  const { selection, gender, query, country, language, includeTags } = question;
  return {
    where: {
      ...getProductStockFilters(country, gender),
      brandId: getSelectedFilterIds(EFilterType.BRANDS, selection),
      allCategoryIds: getSelectedFilterIds(EFilterType.CATEGORIES, selection),
      primaryColor: getSelectedFilterIds(EFilterType.COLORS, selection),
      size: getSelectedFilterIds(EFilterType.SIZES, selection),
      tagIds: getSelectedTagFilterIds(EFilterType.TAGS, selection),
      ...saleClauses(question),
    },
    with: { country, lang: language, query },
    includeTags,
  };
};
