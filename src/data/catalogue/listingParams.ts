import type { EFilterType, Gender } from '../../base/enums';
import type { SaleType } from '../commerce/generated';
import type { OrderByField, OrderByOption } from './generated';

export type FilterItem = {
  id: number | string;
  title: string;
  type: EFilterType;
  level?: number;
  data?: FilterItem[];
};

export type ProductListingFilters = {
  brands?: FilterItem[];
  categories?: FilterItem[];
  colors?: FilterItem[];
  sizes?: FilterItem[];
  tags?: FilterItem[];
  salesOnly?: boolean;
  privateSalesOnly?: boolean;
  /** When present it decides both sale states, and the two booleans are ignored. */
  saleType?: SaleType;
};

export type ProductOrderBy = {
  field: OrderByField;
  direction: OrderByOption;
  version?: string;
};

export type RelatedBrand = { id: number | string; name: string };

/** What a listing shows: its route holds it, and searches remember it. */
export type ProductListingParams = {
  gender?: Gender;
  filters?: ProductListingFilters;
  query?: string;
  relatedBrands?: RelatedBrand[];
  orderBy?: ProductOrderBy;
  isSearching?: boolean;
  nested?: boolean;
  // What follows comes from links, as their texts; the listing turns it into filters.
  q?: string;
  sort?: { attribute: string; timestamp: number };
  localization?: string;
  sale?: string;
  'private-sale'?: string;
  brands?: string[];
  categories?: string[];
  colors?: string[];
  sizes?: string[];
};
