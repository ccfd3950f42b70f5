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

type LinkWords = readonly string[] | undefined;
type Named = { id: number; name: string } | undefined;

const isId = (word: string) => word.trim() !== '' && !Number.isNaN(Number(word));

/** What can't be found, or has no name to show, is no filter. */
const toItems = (
  words: LinkWords,
  type: EFilterType,
  find: { byId: (id: number) => Named; byKeyword: (keyword: string) => Named },
): FilterItem[] =>
  (words ?? []).flatMap((word) => {
    const found = isId(word) ? find.byId(Number(word)) : find.byKeyword(word);
    return found?.name ? [{ id: found.id, title: found.name, type }] : [];
  });

/** The brands and categories that a link names by their ids or by their words of that language. */
export const getCategoryAndBrandFilters = (
  catalogue: AllCategoriesAndBrands | undefined,
  link: {
    gender: Gender;
    brandsParam: LinkWords;
    categoriesParam: LinkWords;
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
      byKeyword: (word) => getBrandByName(word, brands[department], languageCode),
    }),
    categoryFilters: toItems(categoriesParam, EFilterType.CATEGORIES, {
      byId: (id) => getCategoryById(categories, id),
      byKeyword: (word) => getCategoryByName(word, categories[department], languageCode),
    }),
  };
};
