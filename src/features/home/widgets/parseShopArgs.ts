import { EFilterType } from '../../../base/enums';
import type { HomeWidget } from '../../../base/quenta/homePageResponse';
import type { FilterItem, ProductListingParams } from '../../../data/catalogue/listingParams';
import { mapGenderStringtoGender } from '../../../data/products/genders';
import { mapSortToOrderBy } from '../../listing/sortOptions';

type Named = { id: number | string; name: string };
type ShopFields = Pick<
  HomeWidget,
  'title' | 'gender' | 'sort' | 'query' | 'salesOnly' | 'saleType'
> & { brands: readonly Named[] | null; categories: readonly Named[] | null };

const toFilterItems = (entries: readonly Named[] | null, type: EFilterType): FilterItem[] =>
  (entries ?? []).map(({ id, name }) => ({ id, title: name, type }));

/** Limits the listing of a sale widget to the sale, or to the private sale if the customer may see it. */
export const getSaleFilters = (
  isSaleWidget: boolean | null | undefined,
  isUserEligibleForPrivateSales: boolean | null,
) => ({
  salesOnly: !isUserEligibleForPrivateSales && isSaleWidget === true,
  privateSalesOnly: isUserEligibleForPrivateSales === true && isSaleWidget === true,
});

/** The parameters of the listing that a widget opens. */
export const parseShopArgs = ({
  isUserEligibleForPrivateSales,
  widget,
}: {
  isUserEligibleForPrivateSales: boolean | null;
  widget: ShopFields;
}): ProductListingParams => {
  const { sort, orderByField: field, orderByDirection: direction } = mapSortToOrderBy(widget.sort);
  const brands = toFilterItems(widget.brands, EFilterType.BRANDS);
  return {
    nested: true,
    orderBy: field && { direction, field },
    gender: mapGenderStringtoGender(widget.gender),
    filters: {
      brands: brands.length > 0 ? brands : undefined,
      ...getSaleFilters(widget.salesOnly, isUserEligibleForPrivateSales),
      saleType: widget.saleType || undefined,
      categories: toFilterItems(widget.categories, EFilterType.CATEGORIES),
    },
    query: (sort === 'relevancy' ? widget.title : widget.query) || undefined,
  };
};
