import type { EFilterType } from '../../../base/enums';
import type { FilterItem, ProductListingFilters } from '../../../data/catalogue/listingParams';

type Id = FilterItem['id'];

/** The filters of a listing as the servers ask for them. */
export type QueryFilters = Omit<
  ProductListingFilters,
  'brands' | 'categories' | 'colors' | 'sizes' | 'tags'
> & {
  brands: number[];
  categories: number[];
  colors: string[];
  sizes: string[];
  tags: { id: Id; name: string }[];
};

const numbersOf = (items: readonly FilterItem[] = []) => items.map(({ id }) => Number(id));
const textsOf = (items: readonly FilterItem[] = []) => items.map(({ id }) => String(id));

export const getFilters = ({
  brands,
  categories,
  colors,
  sizes,
  tags = [],
  saleType,
  ...others
}: ProductListingFilters): QueryFilters => ({
  brands: numbersOf(brands),
  categories: numbersOf(categories),
  colors: textsOf(colors),
  sizes: textsOf(sizes),
  tags: tags.map(({ id, title }) => ({ id, name: title })),
  ...others,
  ...(saleType ? { saleType } : {}),
});

/** Products that have one of these values. */
export const getFilterIds = (ids: readonly Id[]): { in: string[] } | undefined =>
  ids.length > 0 ? { in: ids.map(String) } : undefined;

/** Products that have all of these tags. */
export const getTagFilterIds = (ids: readonly Id[]): { andIn: string[] } | undefined =>
  ids.length > 0 ? { andIn: ids.map(String) } : undefined;

const idsOfType = (type: EFilterType, selection: readonly FilterItem[] = []) =>
  selection.filter((item) => item.type === type).map(({ id }) => id);

export const getSelectedFilterIds = (type: EFilterType, selection?: readonly FilterItem[]) =>
  getFilterIds(idsOfType(type, selection)) ?? {};

export const getSelectedTagFilterIds = (type: EFilterType, selection?: readonly FilterItem[]) =>
  getTagFilterIds(idsOfType(type, selection)) ?? {};
