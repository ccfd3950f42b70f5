import type { Gender } from '../../../base/enums';
import { filterTypeInfo } from '../../../data/catalogue/filterTypeInfo';
import type { GetFacetsQueryVariables } from '../../../data/catalogue/generated';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { limitToRelatedBrands, getProductClause } from '../productClauses';
import type { SaleCheckboxes } from '../saleCheckboxes';
import type { Shopper } from '../useShopper';
import { getSelectedFilterIds, getSelectedTagFilterIds, toClauses } from './filterQuery';

type FacetQuery = {
  selection: readonly FilterItem[];
  sales: SaleCheckboxes;
  /** The names of the related brands. Ignored once the customer has chosen a brand. */
  relatedBrands: readonly string[];
  gender?: Gender;
  query?: string;
  includeTags: boolean;
};

/** Builds a request for the filter values of all products that match the current selection. */
export const buildFacetVariables = (
  { selection, sales, relatedBrands, gender, query, includeTags }: FacetQuery,
  shopper: Pick<Shopper, 'country' | 'language' | 'privateSaleTags' | 'isSaleSilent'>,
): GetFacetsQueryVariables => ({
  where: getProductClause(shopper, {
    gender,
    sales,
    filters: limitToRelatedBrands(
      relatedBrands,
      toClauses((kind) =>
        filterTypeInfo[kind].matchesAll
          ? getSelectedTagFilterIds(kind, selection)
          : getSelectedFilterIds(kind, selection),
      ),
    ),
  }),
  with: { country: shopper.country, lang: shopper.language, query },
  includeTags,
});
