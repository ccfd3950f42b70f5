import { OrderByField, OrderByOption } from '../../data/catalogue/generated';
import type { ProductListingParams, ProductOrderBy } from '../../data/catalogue/listingParams';
import { mapSortToOrderBy } from './sortOptions';

export const standardSort: ProductOrderBy = {
  field: OrderByField.Position,
  direction: OrderByOption.Desc,
};

export type ListingSort = {
  /** Undefined sorts by relevance. */
  orderBy: ProductOrderBy | undefined;
  /** The `orderBy` or `sort` parameter that was applied last. Compared by identity, not by content. */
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

/** Whether the sort no longer fits the listed products, such as a sort by discount outside a sale. */
const isOutdated = (
  { field }: ProductOrderBy,
  standard: ProductOrderBy | undefined,
  isSaleShown: boolean,
) =>
  (field === OrderByField.Discount && !isSaleShown) ||
  ((field === OrderByField.Markdown || field === OrderByField.Position) &&
    field !== standard?.field);

/**
 * Returns `previous` itself if nothing has changed. A new object each time would make `useListing` render
 * forever.
 */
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
  // A new search always starts with the best matches, even if another sort was chosen.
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
