import { findCategoryPath } from '../data/categories';
import type { LocalBrand, LocalLanguage } from '../data/types';

type WidgetFields = {
  title?: string;
  layout?: string;
  type: string;
  destination?: 'plp' | 'wishlist';
  brands?: LocalBrand[];
  categories?: number[];
  sort?: string;
  /** How many products the widget's listing has, if the widget shows only some of them. */
  count?: number;
  salesOnly?: boolean;
};

export const toBrandRecord = (brand: LocalBrand) => ({ __typename: 'Brand' as const, ...brand });

/** A home page widget: the fields that all widgets have, and its own entries in `collection`. */
export function createWidget<Type extends string, Entry>(
  __typename: Type,
  widgetId: string,
  { gender, language }: { gender: string; language: LocalLanguage },
  collection: Entry[],
  fields: WidgetFields,
) {
  return {
    __typename,
    widgetId: `${gender}-${widgetId}`,
    title: fields.title ?? '',
    layout: fields.layout ?? __typename,
    gender,
    destination: fields.destination ?? 'plp',
    brands: (fields.brands ?? []).map(toBrandRecord),
    categories: (fields.categories ?? []).flatMap((id) => {
      const category = findCategoryPath(id).at(-1);
      return category ? [{ __typename: 'Category', id, name: category.name[language] }] : [];
    }),
    sizes: [],
    sort: fields.sort ?? '',
    query: '',
    bundle: null,
    showCollectionCount: true,
    fullCollectionCount: fields.count ?? collection.length,
    allowFiltering: true,
    salesOnly: fields.salesOnly ?? false,
    saleType: null,
    collection,
    type: fields.type,
  };
}
