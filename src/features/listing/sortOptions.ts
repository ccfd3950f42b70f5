import type { SortOverride } from '../../base/settings/featureFlagTable';
import { OrderByField, OrderByOption } from '../../data/catalogue/generated';
import type { ProductOrderBy } from '../../data/catalogue/listingParams';
import type { Language } from '../../i18n/languages';
import type { MessageKey } from '../../i18n/messageKeys';
import { appTestIDs } from '../../ui/testIDs';

export type SortOption = Partial<ProductOrderBy> & { label: string; testID?: string };

type Lookup = (key: MessageKey, options?: { lng?: Language }) => string;

const { Asc, Desc } = OrderByOption;
const { SortBy } = appTestIDs;

/**
 * The names of the catalogue's fields mislead: `Position` sorts by arrival, `NewArrivals` by recommendation.
 * `latestArrivals` replaces the sort of the first option.
 */
export const getDefaultOrderByOptions = (
  t: Lookup,
  lng?: Language,
  latestArrivals?: ProductOrderBy,
): SortOption[] => [
  {
    label: t('productListing.latestArrivals', { lng }),
    field: OrderByField.Position,
    direction: Desc,
    ...latestArrivals,
    testID: SortBy.newArrivalsText,
  },
  {
    label: t('productListing.recommended', { lng }),
    field: OrderByField.NewArrivals,
    direction: Desc,
    testID: SortBy.recommendedText,
  },
  {
    label: t('productListing.trending', { lng }),
    field: OrderByField.Trending,
    direction: Desc,
    testID: SortBy.trendingText,
  },
  {
    label: t('productListing.priceLowToHigh', { lng }),
    field: OrderByField.Price,
    direction: Asc,
    testID: SortBy.priceLowToHighText,
  },
  {
    label: t('productListing.priceHighToLow', { lng }),
    field: OrderByField.Price,
    direction: Desc,
    testID: SortBy.priceHighToLow,
  },
];

export const getDiscountOrderByOptions = (t: Lookup, lng?: Language): SortOption[] => [
  {
    label: t('productListing.discountLowToHigh', { lng }),
    field: OrderByField.Discount,
    direction: Asc,
  },
  {
    label: t('productListing.discountHighToLow', { lng }),
    field: OrderByField.Discount,
    direction: Desc,
  },
];

/** Without a sort, the catalogue sorts by relevance. */
export const getSearchOrderByOptions = (t: Lookup, lng?: Language): SortOption[] => [
  { label: t('productListing.relevancy', { lng }) },
];

export const isSameSort = (a: Partial<ProductOrderBy> = {}, b: Partial<ProductOrderBy> = {}) =>
  a.field === b.field && a.direction === b.direction;

export const getOrderByOptionWithLabel = (
  orderBy: ProductOrderBy | undefined,
  t: Lookup,
  lng?: Language,
  latestArrivals?: ProductOrderBy,
): SortOption | undefined =>
  [
    ...getSearchOrderByOptions(t, lng),
    ...getDefaultOrderByOptions(t, lng, latestArrivals),
    ...getDiscountOrderByOptions(t, lng),
  ].find((option) => isSameSort(option, orderBy));

/** Returns undefined for relevance. */
export const mapOrderByOptionToOrderOption = ({
  field,
  direction,
  version,
}: Partial<ProductOrderBy>): ProductOrderBy | undefined =>
  field && direction
    ? { field, direction: direction.toUpperCase() === Desc ? Desc : Asc, version }
    : undefined;

const fieldsByName = new Map([
  ['trending', OrderByField.Trending],
  ['popularity', OrderByField.Trending],
  ['position', OrderByField.Position],
  ['price', OrderByField.Price],
  ['recommendation', OrderByField.NewArrivals],
  ['discount', OrderByField.Discount],
]);

/** Parses a sort such as "price-asc" from a link or a home widget. */
export const mapSortToOrderBy = (text?: string | null) => {
  const [sort, direction] = text?.split('-') ?? [];
  return {
    sort,
    direction,
    orderByField: fieldsByName.get(sort ?? ''),
    orderByDirection: direction === 'asc' ? Asc : Desc,
  };
};

const knownFields = new Map<string | undefined, OrderByField>(
  Object.values(OrderByField).map((field) => [field, field]),
);

/**
 * The sort that sale listings start with, from a feature flag. Undefined if the catalogue doesn't know the
 * field.
 */
export const readMarkdownSort = (value: SortOverride): ProductOrderBy | undefined => {
  const field = knownFields.get(value.field);
  return (
    field && {
      field,
      direction: value.direction === Asc ? Asc : Desc,
      ...(value.version !== undefined && { version: String(value.version) }),
    }
  );
};
