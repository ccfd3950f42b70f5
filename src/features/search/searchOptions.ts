import { EFilterType } from '../../base/enums';
import type { ProductListingParams, RelatedBrand } from '../../data/catalogue/listingParams';

/** A row that opens a listing. */
export type SearchOptionItem = { label: string; params: ProductListingParams };

export const brandOption = ({ id, name }: RelatedBrand): SearchOptionItem => ({
  label: name,
  params: { filters: { brands: [{ id, title: name, type: EFilterType.BRANDS }] } },
});

export const categoryOption = ({ id, name }: { id: number; name: string }): SearchOptionItem => ({
  label: name,
  params: { filters: { categories: [{ id, title: name, type: EFilterType.CATEGORIES }] } },
});
