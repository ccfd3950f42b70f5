import { EFilterType, type Gender } from '../../base/enums';
import type { FilterItem } from '../../data/catalogue/listingParams';
import { genderToString } from '../../data/products/genders';
import type { AllCategoriesAndBrands } from '../../platform/catalogueMetadata/contract';
import {
  getBrandById,
  getBrandByName,
  getCategoryById,
  getCategoryByName,
} from './filters/catalogueNames';

type LinkTexts = readonly string[] | undefined;
type Named = { id: number; name: string } | undefined;

const isId = (text: string) => text.trim() !== '' && !Number.isNaN(Number(text));

/** Leaves out texts that the catalogue doesn't know or has no name for. */
const toItems = (
  texts: LinkTexts,
  type: EFilterType,
  find: { byId: (id: number) => Named; byKeyword: (keyword: string) => Named },
): FilterItem[] =>
  (texts ?? []).flatMap((text) => {
    const found = isId(text) ? find.byId(Number(text)) : find.byKeyword(text);
    return found?.name ? [{ id: found.id, title: found.name, type }] : [];
  });

/**
 * Finds the brands and categories of a link, by their ids or by the names that links in `languageCode` use.
 */
export const getCategoryAndBrandFilters = (
  catalogue: AllCategoriesAndBrands | undefined,
  link: {
    gender: Gender;
    brandsParam: LinkTexts;
    categoriesParam: LinkTexts;
    languageCode: string;
  },
): { brandFilters: FilterItem[]; categoryFilters: FilterItem[] } => {
  if (!catalogue) {
    return { brandFilters: [], categoryFilters: [] };
  }
  const { brands, categories } = catalogue;
  const { gender, brandsParam, categoriesParam, languageCode } = link;
  const department = genderToString(gender);
  return {
    brandFilters: toItems(brandsParam, EFilterType.BRANDS, {
      byId: (id) => getBrandById(brands, id),
      byKeyword: (text) => getBrandByName(text, brands[department], languageCode),
    }),
    categoryFilters: toItems(categoriesParam, EFilterType.CATEGORIES, {
      byId: (id) => getCategoryById(categories, id),
      byKeyword: (text) => getCategoryByName(text, categories[department], languageCode),
    }),
  };
};
