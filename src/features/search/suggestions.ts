import type {
  AutosuggestionQuery,
  BrandAutosuggestionFragment,
  CategoryAutosuggestionFragment,
} from '../../data/catalogue/generated';
import { localizedName } from '../../data/catalogue/localizedName';
import { brandOption, categoryOption } from './searchOptions';

const MOST_OPTIONS = 4;
const MOST_SUPERSETS = 2;

export type Suggestions = NonNullable<AutosuggestionQuery['autosuggestion']>;

/** One designer in one category, rendered as a row of products. */
export type SearchSuperset = {
  docCount: number;
  category: CategoryAutosuggestionFragment;
  brand: BrandAutosuggestionFragment;
};

export const brandOptions = (suggestions: Suggestions | undefined, language: string) =>
  suggestions?.brandCategoryMetadata
    ?.flatMap(({ brand }) => brand ?? [])
    .slice(0, MOST_OPTIONS)
    .map(({ id, name }) => brandOption({ id, name: localizedName(language, name) }));

export const categoryOptions = (suggestions: Suggestions | undefined, language: string) =>
  suggestions?.categoryBrandMetadata
    ?.flatMap(({ category }) => category ?? [])
    .slice(0, MOST_OPTIONS)
    .map(({ id, name }) => categoryOption({ id, name: localizedName(language, name) }));

const pair = (
  brand: BrandAutosuggestionFragment | null,
  category: CategoryAutosuggestionFragment | null,
  productCount: number | null,
): SearchSuperset[] =>
  // A category without parents is too broad: it may hold half of all products.
  brand && category?.parents ? [{ docCount: productCount ?? 0, category, brand }] : [];

/** The pairs of designer and category that have the most products. Equal ones keep their order. */
export const findSupersets = (suggestions: Suggestions | undefined): SearchSuperset[] =>
  [
    ...(suggestions?.categoryBrandMetadata ?? []).flatMap(({ category, brands }) =>
      (brands ?? []).flatMap((brand) => pair(brand, category, brand.productCount)),
    ),
    ...(suggestions?.brandCategoryMetadata ?? []).flatMap(({ brand, categories }) =>
      (categories ?? []).flatMap((category) => pair(brand, category, category.productCount)),
    ),
  ]
    .sort((one, other) => other.docCount - one.docCount)
    .slice(0, MOST_SUPERSETS);
