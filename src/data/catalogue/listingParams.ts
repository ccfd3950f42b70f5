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
  /** If set, `salesOnly` and `privateSalesOnly` are ignored. */
  saleType?: SaleType;
};

export type ProductOrderBy = {
  field: OrderByField;
  direction: OrderByOption;
  version?: string;
};

export type RelatedBrand = { id: number | string; name: string };

/** Filter values as a link writes them. The listing turns them into filters. */
type LinkTexts = Record<`${EFilterType}`, string[]>;

/** The parameters of a listing's route. They are also stored with recent searches. */
export type ProductListingParams = Partial<LinkTexts> & {
  gender?: Gender;
  filters?: ProductListingFilters;
  query?: string;
  relatedBrands?: RelatedBrand[];
  orderBy?: ProductOrderBy;
  isSearching?: boolean;
  nested?: boolean;
  // Links can set the members below, too.
  q?: string;
  sort?: { attribute: string; timestamp: number };
  localization?: string;
  sale?: string;
  'private-sale'?: string;
  referringScreen?: string;
};
