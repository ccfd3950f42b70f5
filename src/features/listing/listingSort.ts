import { OrderByField, OrderByOption } from '../../data/catalogue/generated';
import type { ProductListingParams, ProductOrderBy } from '../../data/catalogue/listingParams';
import { mapSortToOrderBy } from './sortOptions';

export const standardSort: ProductOrderBy = {
  field: OrderByField.Position,
  direction: OrderByOption.Desc,
};

export type ListingSort = {
  /** Missing: by relevance. */
  orderBy: ProductOrderBy | undefined;
  /** The route's member that asked for a sort last. A new one counts, whatever it holds. */
  askedBy: object | undefined;
  searchText: string | undefined;
};

type Asked = {
  params: Pick<ProductListingParams, 'orderBy' | 'sort'>;
  searchText: string | undefined;
  isSaleShown: boolean;
  markdownSort: ProductOrderBy | undefined;
};

const getRouteSort = ({ orderBy, sort }: Asked['params']): ProductOrderBy | undefined => {
  if (orderBy) return orderBy;
  const { orderByField: field, orderByDirection: direction } = mapSortToOrderBy(sort?.attribute);
  return field && { field, direction };
};

/** A sort that makes no sense for what is listed now. */
const isOutdated = (
  { field }: ProductOrderBy,
  standard: ProductOrderBy | undefined,
  isSaleShown: boolean,
) =>
  (field === OrderByField.Discount && !isSaleShown) ||
  ((field === OrderByField.Markdown || field === OrderByField.Position) &&
    field !== standard?.field);

/** Gives back the very same record while nothing has changed. */
export const deriveSort = (
  previous: ListingSort | undefined,
  { params, searchText, isSaleShown, markdownSort }: Asked,
): ListingSort => {
  const standard = searchText ? undefined : (isSaleShown && markdownSort) || standardSort;
  const askedBy = params.orderBy ?? params.sort;

  let orderBy = previous?.orderBy;
  if (!previous || askedBy !== previous.askedBy) {
    orderBy = getRouteSort(params) ?? standard;
  }
  // The best matches of a new search come first, whatever was asked for.
  if (searchText && searchText !== previous?.searchText) {
    orderBy = undefined;
  }
  if (orderBy && isOutdated(orderBy, standard, isSaleShown)) {
    orderBy = standard;
  }
  const isUnchanged =
    previous?.orderBy === orderBy &&
    previous?.askedBy === askedBy &&
    previous?.searchText === searchText;
  return previous && isUnchanged ? previous : { orderBy, askedBy, searchText };
};
