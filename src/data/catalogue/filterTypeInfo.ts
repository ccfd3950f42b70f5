import { EFilterType } from '../../base/enums';
import type { GetProductsQueryVariables } from '../commerce/generated';
import { getShownSize } from '../sizes/sortSizes';
import type { ProductFilterInput } from './generated';

type Id = number | string;

type FilterKind = {
  /** Its member in the catalogue's conditions. */
  readonly clause: keyof ProductFilterInput;
  /**
   * The argument by which the commerce API limits a member's recommendations. Without one the catalogue
   * lists the products that such a filter is chosen for.
   */
  readonly commerceArgument: keyof GetProductsQueryVariables | undefined;
  /** A product must have all of the chosen values instead of one of them. */
  readonly matchesAll: boolean;
  /** An id as the servers know it. Stored filters and widgets may hold another form. */
  readonly toId: (id: Id) => Id;
  /** The ids are words of the customer's language instead of numbers or names. */
  readonly hasLocalizedIds: boolean;
  /** The values of one department mean nothing in another. */
  readonly isOfDepartment: boolean;
  /**
   * How the text of a link becomes an id: through the catalogue's names, or by itself; a text without
   * one is no filter. Links can't choose a kind that lacks it.
   */
  readonly fromLink: 'names' | ((text: string) => string | undefined) | undefined;
};

const keepId = (id: Id) => id;

/**
 * What the servers and links need to know of each kind of filter. `filterTabs` has what is drawn and
 * reported, `useGetFilters` the values to choose from.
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

/** In the order in which a listing names its filters. */
export const filterTypes = Object.values(EFilterType);

export const linkableFilterTypes = filterTypes.filter((kind) => filterTypeInfo[kind].fromLink);

/** Their values are words of the customer's language, in any spelling, and mean nothing in another. */
export const localizedFilterTypes = filterTypes.filter(
  (kind) => filterTypeInfo[kind].hasLocalizedIds,
);

/** A value for each kind. */
export const mapFilterTypes = <Value>(work: (kind: EFilterType) => Value) =>
  Object.fromEntries(filterTypes.map((kind) => [kind, work(kind)])) as Record<EFilterType, Value>;
