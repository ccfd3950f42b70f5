/*
 * Converts chosen filters into the ids and conditions that the catalogue's servers take. One path
 * converts the lists of a listing, kind by kind, and the other picks the ids of one kind out of a
 * mixed selection. `toClauses` then files a condition for each kind under the name that
 * `filterTypeInfo` gives it. Ids in conditions are sent as strings.
 */
import type { EFilterType } from '../../../base/enums';
import {
  filterTypes,
  filterTypeInfo,
  mapFilterTypes,
} from '../../../data/catalogue/filterTypeInfo';
import type { ProductFilterInput, TextConditionInput } from '../../../data/catalogue/generated';
import type { FilterItem, ProductListingFilters } from '../../../data/catalogue/listingParams';

type Id = FilterItem['id'];

/**
 * The type of each list follows from the `toId` of its kind, so changing a converter changes the
 * request's type too.
 */
type IdLists = { [Kind in EFilterType]: ReturnType<(typeof filterTypeInfo)[Kind]['toId']>[] };

/** The filters of a listing in the form that the servers expect. */
export type QueryFilters = Omit<ProductListingFilters, `${EFilterType}`> &
  Omit<IdLists, 'tags'> & { tags: { id: Id; name: string }[] };

/**
 * A kind that the listing lacks counts as an empty list.
 */
const idsOf = (items: readonly FilterItem[] = []) => items.map(({ id }) => id);

/**
 * The order of the spreads matters: the converted lists replace the original filters, and the tags
 * then replace their plain ids with pairs of id and name. `saleType` is taken out first, so that
 * an empty one leaves no key.
 */
export const getFilters = ({ saleType, ...filters }: ProductListingFilters): QueryFilters => ({
  ...filters,
  ...(mapFilterTypes((kind) => idsOf(filters[kind]).map(filterTypeInfo[kind].toId)) as IdLists),
  tags: (filters.tags ?? []).map(({ id, title }) => ({ id, name: title })),
  ...(saleType ? { saleType } : {}),
});

/** Matches products that have one of these values. */
export const getFilterIds = (ids: readonly Id[]): { in: string[] } | undefined =>
  ids.length > 0 ? { in: ids.map(String) } : undefined;

/** Matches products that have all of these tags. */
export const getTagFilterIds = (ids: readonly Id[]): { andIn: string[] } | undefined =>
  ids.length > 0 ? { andIn: ids.map(String) } : undefined;

const idsOfType = (type: EFilterType, selection: readonly FilterItem[] = []) =>
  idsOf(selection.filter((item) => item.type === type));

/**
 * Gives an empty condition instead of undefined when nothing of this kind is chosen.
 */
export const getSelectedFilterIds = (type: EFilterType, selection?: readonly FilterItem[]) =>
  getFilterIds(idsOfType(type, selection)) ?? {};

/**
 * Two chosen tags narrow the result, because a product needs both, whereas two brands widen it.
 */
export const getSelectedTagFilterIds = (type: EFilterType, selection?: readonly FilterItem[]) =>
  getTagFilterIds(idsOfType(type, selection)) ?? {};

type FilterClauses = Pick<ProductFilterInput, (typeof filterTypeInfo)[EFilterType]['clause']>;

/** Builds the catalogue's conditions, one for each kind of filter. */
export const toClauses = (
  toCondition: (kind: EFilterType) => TextConditionInput | undefined,
): FilterClauses =>
  Object.fromEntries(filterTypes.map((kind) => [filterTypeInfo[kind].clause, toCondition(kind)]));
