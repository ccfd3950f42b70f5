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

export type ProductListingFilters = Partial<Record<`${EFilterType}`, FilterItem[]>> & {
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

/** The values that a link names, as it writes them; the listing turns them into filters. */
type LinkTexts = Record<`${EFilterType}`, string[]>;

/** What a listing shows: its route holds it, and searches remember it. */
export type ProductListingParams = Partial<LinkTexts> & {
  gender?: Gender;
  filters?: ProductListingFilters;
  query?: string;
  relatedBrands?: RelatedBrand[];
  orderBy?: ProductOrderBy;
  isSearching?: boolean;
  nested?: boolean;
  // What follows comes from links, too.
  q?: string;
  sort?: { attribute: string; timestamp: number };
  localization?: string;
  sale?: string;
  'private-sale'?: string;
  referringScreen?: string;
};
