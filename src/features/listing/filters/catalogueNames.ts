/*
 * Looks up brands and categories in the catalogue's metadata, by id or by the keyword that links
 * use in one language. The category lookups share one recursive search, which yields the first
 * match together with its depth, while brands are searched as flat lists. Ids are compared
 * strictly, so the number 12 doesn't match the string '12', and callers must convert first. A
 * lookup without a match gives undefined.
 */
import type { FilterItem } from '../../../data/catalogue/listingParams';
import type {
  AllCategoriesAndBrands,
  BrandRecord,
  CategoryRecord,
} from '../../../platform/catalogueMetadata/contract';
import { ROOT_CATEGORY_LEVEL } from './filterLevels';

type Id = FilterItem['id'];
type Brands = readonly BrandRecord[] | null | undefined;
type CategoryTree = readonly CategoryRecord[] | null | undefined;

/** Searches depth first: a category, then its children, then the next category. */
const findCategory = (
  tree: CategoryTree,
  isWanted: (category: CategoryRecord) => boolean,
  level: number = ROOT_CATEGORY_LEVEL,
): { category: CategoryRecord; level: number } | undefined => {
  // A missing list counts as empty, which ends the recursion at categories without children.
  for (const category of tree ?? []) {
    // A matching category wins over its own descendants, because the search goes deeper only when
    // it doesn't match.
    const found = isWanted(category)
      ? { category, level }
      : findCategory(category.children, isWanted, level + 1);
    // Leaves the loop only on a match, so that an unsuccessful branch doesn't hide the categories
    // after it.
    if (found) return found;
  }
  return undefined;
};

/**
 * With the default root level 2, a match among the children of a root gets level 3.
 */
export const findCategoryNameAndLevelById = (
  id: Id,
  tree: CategoryTree,
): { name: string; level: number } | undefined => {
  const found = findCategory(tree, (category) => category.id === id);
  return found && { name: found.category.name, level: found.level };
};

/**
 * Joins the lists of all departments first. A department without a list adds nothing.
 */
export const getBrandById = (
  brands: AllCategoriesAndBrands['brands'],
  id: Id,
): BrandRecord | undefined =>
  Object.values(brands)
    .flatMap((ofDepartment) => ofDepartment ?? [])
    .find((brand) => brand.id === id);

export const getCategoryById = (
  categories: AllCategoriesAndBrands['categories'],
  id: Id,
): CategoryRecord | undefined =>
  findCategory(
    Object.values(categories).flatMap((ofDepartment) => ofDepartment ?? []),
    (category) => category.id === id,
  )?.category;

/** Finds a brand by its name in links. This name differs between languages. */
export const getBrandByName = (
  name: string,
  brands: Brands,
  languageCode: string,
): BrandRecord | undefined =>
  name === '' ? undefined : brands?.find((brand) => brand.seoKeyword[languageCode] === name);

/**
 * An empty name finds nothing, even where a keyword is empty too.
 */
export const getCategoryByName = (
  name: string,
  tree: CategoryTree,
  languageCode: string,
): CategoryRecord | undefined =>
  name === ''
    ? undefined
    : findCategory(tree, (category) => category.seoKeyword[languageCode] === name)?.category;
