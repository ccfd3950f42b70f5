import { useReducer, useState } from 'react';

import { EFilterType } from '../../../base/enums';
import { useFeatureFlag } from '../../../base/settings/featureFlags';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { useGetFacetsQuery } from '../../../data/catalogue/operations';
import { genderToString } from '../../../data/products/genders';
import { getSEOLanguageCodeFromLocalization } from '../../../i18n/getSEOLanguageCodeFromLocalization';
import type { FiltersParams } from '../../../navigation/routeParams';
import type { AllCategoriesAndBrands } from '../../../platform/catalogueMetadata/contract';
import { useSalesInfo } from '../../../state/salesInfo';
import { useLoadFailure } from '../../../ui/feedback/useLoadFailure';
import type { Facets } from '../departmentFacets';
import { getCategoryAndBrandFilters } from '../linkFilters';
import { getActiveSales } from '../saleCheckboxes';
import { useShopper } from '../useShopper';
import {
  getBrandFiltersByFacets,
  getCategoryFiltersByFacets,
  getFiltersByFacets,
  getTagFiltersByFacets,
} from './facetOptions';
import { buildFacetVariables } from './facetVariables';
import { displaySizes, shouldDisplayMoreFilters } from './filterLevels';
import { convertFiltersToFiltersByType, type FiltersByType } from './filterLists';
import { changeSelection, seedSelection, type UnresolvedLinkFilters } from './filterSelection';

type FilterModelInput = Pick<FiltersParams, 'gender' | 'query' | 'relatedBrands'> & {
  defaultFilters: NonNullable<FiltersParams['filters']>;
  allCategoriesAndBrands: AllCategoriesAndBrands | undefined;
  /** Used until the first request has been answered. */
  allCategoriesAndBrandsFacets: Facets | undefined;
  waitingLinks: UnresolvedLinkFilters;
};

/** The filter sheet's own copy of the listing's filters, and the values that can still be chosen. */
export const useGetFilters = ({
  defaultFilters,
  gender,
  query,
  relatedBrands = [],
  allCategoriesAndBrands,
  allCategoriesAndBrandsFacets,
  waitingLinks,
}: FilterModelInput) => {
  const { isMobilePIMFiltersEnabled, filtersIncludeTagsForCategoryLevel } = useFeatureFlag();
  const shopper = useShopper();
  const period = useSalesInfo();
  const askedSales = {
    sale: Boolean(defaultFilters.salesOnly),
    privateSale: Boolean(defaultFilters.privateSalesOnly),
  };

  const department = gender ? genderToString(gender) : '';
  const names = {
    brands: allCategoriesAndBrands?.brands[department],
    categories: allCategoriesAndBrands?.categories[department],
  };
  const [{ items: allSelectedFilters, waiting }, change] = useReducer(
    changeSelection,
    undefined,
    () => ({ items: seedSelection(defaultFilters, names), waiting: waitingLinks }),
  );
  if (gender && (waiting.brands || waiting.categories)) {
    const { brandFilters, categoryFilters } = getCategoryAndBrandFilters(allCategoriesAndBrands, {
      gender,
      brandsParam: waiting.brands,
      categoriesParam: waiting.categories,
      languageCode: getSEOLanguageCodeFromLocalization(waiting.localization),
    });
    const name = (kind: 'brands' | 'categories', found: FilterItem[]) =>
      found.length > 0 &&
      change({ type: 'name', kind, items: seedSelection({ [kind]: found }, names) });
    name('brands', brandFilters);
    name('categories', categoryFilters);
  }

  const selectedFilters = convertFiltersToFiltersByType(allSelectedFilters);
  const showSizes = displaySizes(selectedFilters.categories);
  const includeTags =
    isMobilePIMFiltersEnabled &&
    shouldDisplayMoreFilters(selectedFilters.categories, filtersIncludeTagsForCategoryLevel);

  const [answeredFacets, setAnsweredFacets] = useState<Facets>();
  const result = useGetFacetsQuery({
    variables: buildFacetVariables(
      {
        selection: allSelectedFilters,
        sales: getActiveSales(askedSales, period),
        relatedBrands: relatedBrands.map(({ name }) => name),
        gender,
        query,
        includeTags,
      },
      shopper,
    ),
    onCompleted: ({ getFacets }) => {
      const { sizes, ...facets } = getFacets?.metadata ?? {};
      // Without a category, the server sends the sizes of all products. These sizes are dropped.
      setAnsweredFacets({ ...facets, sizes: showSizes ? sizes : [] });
    },
  });

  const { loading } = result;
  const { failure, retry } = useLoadFailure(result, !result.data);

  const facets = answeredFacets ?? allCategoriesAndBrandsFacets ?? {};
  const filters: FiltersByType = {
    brands: getBrandFiltersByFacets({
      brandNames: relatedBrands.length > 0 ? relatedBrands : names.brands,
      facets: facets.brands,
    }),
    categories: getCategoryFiltersByFacets({
      categoryNames: names.categories,
      facets: facets.categories,
    }),
    colors: getFiltersByFacets(EFilterType.COLORS, facets.colors),
    sizes: showSizes ? getFiltersByFacets(EFilterType.SIZES, facets.sizes) : [],
    tags: includeTags ? getTagFiltersByFacets(shopper.language, facets.tags) : [],
  };

  return {
    filters,
    allSelectedFilters,
    selectedFilters,
    addSelectedFilter: (item: FilterItem) => change({ type: 'add', items: [item] }),
    removeSelectedFilter: (item: FilterItem) => change({ type: 'remove', item }),
    clearFilters: () => change({ type: 'clear' }),
    /** Names from a link that aren't filters yet. The listing gets them back unchanged. */
    waiting,
    loading,
    /** True while values are still loading, so that an empty list isn't final. */
    isIncomplete: loading || !allCategoriesAndBrands,
    failure,
    retry,
    gender,
  };
};

export type FilterModel = ReturnType<typeof useGetFilters>;
