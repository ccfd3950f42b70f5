/*
 * Turns the facets of a catalogue response into the options that the filter sheet lists. Brands
 * and categories take their names and order from the metadata, and the facets only decide which of
 * them remain. Colours, sizes and tags are built from the facets themselves. Sections and nested
 * options are kept in `data`, and missing lists give an empty result.
 */
import { EFilterType } from '../../../base/enums';
import { filterTypesWithLocalizedIds } from '../../../data/catalogue/filterTypeInfo';
import type {
  BrandMetadataFragment,
  MetadataFragment,
  TagMetadataFragment,
} from '../../../data/catalogue/generated';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { localizedName } from '../../../data/catalogue/localizedName';
import { getShownSize } from '../../../data/sizes/sortSizes';
import type { CategoryRecord } from '../../../platform/catalogueMetadata/contract';
import { ROOT_CATEGORY_LEVEL, ROOT_TAG_LEVEL } from './filterLevels';
import { byTitle } from './filterLists';

type List<Item> = readonly Item[] | null | undefined;

/** Letters that `normalize('NFD')` doesn't split into a basic letter and its accent. */
const basicLetters: Readonly<Record<string, string>> = {
  Æ: 'A',
  Ð: 'D',
  Đ: 'D',
  Ħ: 'H',
  Ĳ: 'I',
  ĸ: 'K',
  Ŀ: 'L',
  Ł: 'L',
  Ŋ: 'N',
  Ø: 'O',
  Œ: 'O',
  Þ: 'T',
  Ŧ: 'T',
};

/**
 * Splits off accents, then takes the first capital: 'Éclat' becomes 'ECLAT' and gives 'E'. Digits,
 * other scripts and an empty name fall back to '#'.
 */
const letterOf = (name: string): string => {
  const first = name
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toUpperCase()
    .charAt(0);
  // The lookup follows the conversion to capitals, so 'ł' and 'Ł' share one entry.
  const letter = basicLetters[first] ?? first;
  return /^[A-Z]$/.test(letter) ? letter : '#';
};

/** The brands that are in `facets`, grouped by first letter, in the order of `brandNames`. */
export const getBrandFiltersByFacets = ({
  brandNames,
  facets,
}: {
  brandNames: List<{ id: number | string; name: string }>;
  facets: List<Pick<BrandMetadataFragment, 'id'>>;
}): FilterItem[] => {
  // A set compares strictly, so the ids in both lists must have the same type. Without facets it
  // is empty and no brand remains.
  const offered = new Set<number | string>(facets?.map(({ id }) => id));
  const sections = new Map<string, FilterItem[]>();
  for (const { id, name } of brandNames ?? []) {
    if (!offered.has(id)) continue;
    const letter = letterOf(name);
    const section = sections.get(letter) ?? [];
    section.push({ id, title: name, type: EFilterType.BRANDS, data: [] });
    // A map keeps the order in which its keys were first added, so setting a letter again doesn't
    // move its section. With 'Éclat', 'Łąka' and 'Eider' the sections are E and L, and E holds two
    // brands.
    sections.set(letter, section);
  }
  return Array.from(sections, ([letter, data]) => ({
    id: letter,
    type: EFilterType.BRANDS,
    title: letter,
    data,
  }));
};

/**
 * Refers to itself, because facets are nested like the categories they belong to.
 */
type CategoryFacet = { id: number; children?: List<CategoryFacet> };

/** The tree of `categoryNames` without the categories that are missing in `facets`. */
export const getCategoryFiltersByFacets = (
  { categoryNames, facets }: { categoryNames: List<CategoryRecord>; facets: List<CategoryFacet> },
  level: number = ROOT_CATEGORY_LEVEL,
): FilterItem[] =>
  (categoryNames ?? []).flatMap(({ id, name, children }) => {
    // Looks only among the facets of the same parent. A facet that sits below another category
    // doesn't keep this one.
    const facet = facets?.find((offered) => offered.id === id);
    // Returning an empty list drops the category, and its children are never visited.
    if (!facet) return [];
    // Both trees go down one step together, so `level` stays the true depth even when siblings
    // were dropped.
    const data = getCategoryFiltersByFacets(
      { categoryNames: children, facets: facet.children },
      level + 1,
    );
    return [{ id, title: name, type: EFilterType.CATEGORIES, level, data }];
  });

/**
 * A size must also have a form that can be shown, while other kinds only need a key that isn't
 * empty.
 */
const relevantKeys =
  (type: EFilterType) =>
  ({ key }: Pick<MetadataFragment, 'key'>): boolean =>
    Boolean(type === EFilterType.SIZES ? getShownSize(key) : key);

/** Colours are shown like "Dark blue", however the catalogue writes them. Other names stay as they are. */
export const getFilterName = (key: string, type: EFilterType): string =>
  filterTypesWithLocalizedIds.includes(type)
    ? key.charAt(0).toUpperCase() + key.slice(1).toLowerCase()
    : key;

/**
 * The id keeps the catalogue's own spelling and only the title is adapted: the colour 'NAVY' has
 * the title 'Navy' but is still requested as 'NAVY'.
 */
export const getFiltersByFacets = (
  type: EFilterType,
  facets: List<Pick<MetadataFragment, 'key'>>,
): FilterItem[] =>
  (facets ?? [])
    .filter(relevantKeys(type))
    .map(({ key }) => ({ id: key, title: getFilterName(key, type), type }));

type TagFacet = Pick<TagMetadataFragment, 'id' | 'name'> & { children?: List<TagFacet> };

/**
 * Children are built and sorted before their parent is placed. Sorting works on the new array from
 * `map`, so the facets keep their order.
 */
export const getTagFiltersByFacets = (languageCode: string, facets: List<TagFacet>): FilterItem[] =>
  (facets ?? [])
    .map(({ id, name, children }) => ({
      id,
      title: localizedName(languageCode, name),
      type: EFilterType.TAGS,
      level: ROOT_TAG_LEVEL,
      data: getTagFiltersByFacets(languageCode, children),
    }))
    .sort(byTitle);
