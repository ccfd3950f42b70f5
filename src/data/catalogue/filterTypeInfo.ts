import { EFilterType } from '../../base/enums';
import type { GetProductsQueryVariables } from '../commerce/generated';
import { getShownSize } from '../sizes/sortSizes';
import type { ProductFilterInput } from './generated';

type Id = number | string;

type FilterKind = {
  /** The name of this filter in the catalogue's `where` conditions. */
  readonly clause: keyof ProductFilterInput;
  /**
   * The name of this filter in the commerce API's query for recommended products. If undefined, a listing
   * with this filter comes from the catalogue instead.
   */
  readonly commerceArgument: keyof GetProductsQueryVariables | undefined;
  /** Whether a product must have all chosen values, not just one of them. */
  readonly matchesAll: boolean;
  /** Converts an id to the form that the servers use. Stored filters and widgets may have another form. */
  readonly toId: (id: Id) => Id;
  /** Whether the ids are words in the customer's language, such as colours. */
  readonly hasLocalizedIds: boolean;
  /** Whether the values are valid in one department only. */
  readonly isOfDepartment: boolean;
  /**
   * Finds the id for a text in a link: 'names' searches the catalogue. If undefined, links can't set this
   * filter.
   */
  readonly fromLink: 'names' | ((text: string) => string | undefined) | undefined;
};

const keepId = (id: Id) => id;

/**
 * How requests and links use each kind of filter. See `filterTabs` for its look and analytics, and
 * `useGetFilters` for the values to choose from.
 */
export const filterTypeInfo = {
  [EFilterType.BRANDS]: {
    clause: 'brandId',
    commerceArgument: 'brand',
    matchesAll: false,
    toId: Number,
    hasLocalizedIds: false,
    isOfDepartment: false,
    fromLink: 'names',
  },
  [EFilterType.CATEGORIES]: {
    clause: 'allCategoryIds',
    commerceArgument: 'category',
    matchesAll: false,
    toId: Number,
    hasLocalizedIds: false,
    isOfDepartment: true,
    fromLink: 'names',
  },
  [EFilterType.COLORS]: {
    clause: 'primaryColor',
    commerceArgument: 'colors',
    matchesAll: false,
    toId: String,
    hasLocalizedIds: true,
    isOfDepartment: false,
    fromLink: (text) => text.toLowerCase(),
  },
  [EFilterType.SIZES]: {
    clause: 'size',
    commerceArgument: 'size',
    matchesAll: false,
    toId: String,
    hasLocalizedIds: false,
    isOfDepartment: true,
    fromLink: (text) => getShownSize(text.toUpperCase()),
  },
  [EFilterType.TAGS]: {
    clause: 'tagIds',
    commerceArgument: undefined,
    matchesAll: true,
    toId: keepId,
    hasLocalizedIds: false,
    isOfDepartment: true,
    fromLink: undefined,
  },
} satisfies Record<EFilterType, FilterKind>;

/** In the order in which a listing shows its filters. */
export const filterTypes = Object.values(EFilterType);

export const linkableFilterTypes = filterTypes.filter((kind) => filterTypeInfo[kind].fromLink);

/**
 * Filters whose values are words in the customer's language. These values are invalid in other languages, and
 * their letter case doesn't matter.
 */
export const filterTypesWithLocalizedIds = filterTypes.filter(
  (kind) => filterTypeInfo[kind].hasLocalizedIds,
);

export const mapFilterTypes = <Value>(work: (kind: EFilterType) => Value) =>
  Object.fromEntries(filterTypes.map((kind) => [kind, work(kind)])) as Record<EFilterType, Value>;
