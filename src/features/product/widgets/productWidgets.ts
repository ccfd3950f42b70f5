import { EDataSource } from '../../../base/enums';
import type { ProductFullDetailsFragment } from '../../../data/catalogue/generated';
import type { GetProductWidgetsQuery } from '../../../data/commerce/generated';
import { parseProductDescription } from '../../../data/products/parseProductDescription';
import type { ProductSummary } from '../../../data/products/productSummary';

type WidgetId = 'styledWith' | 'relatedBrand' | 'relatedCategory' | 'othersHaveViewed';

export type ProductWidgetRecord = {
  id: WidgetId;
  title: string;
  products: readonly ProductSummary[];
};

type StyledWith = NonNullable<ProductFullDetailsFragment['styledWithProducts']>;

/** The products of an outfit that can be bought, and the ids of those that came without a price. */
export const getStyledWithProducts = (
  styledWith: StyledWith | null | undefined,
  { language, allowDiscount }: { language: string; allowDiscount: boolean },
) => {
  const all = styledWith ?? [];
  const isOffered = ({ price, images, variants }: StyledWith[number]) =>
    Number(price?.[0]?.regularPrice) > 0 &&
    Boolean(images?.length) &&
    Boolean(variants?.some(({ stock }) => stock > 0));
  return {
    products: all.filter(isOffered).flatMap(
      (product) =>
        parseProductDescription({
          dataSource: EDataSource.HALCYRA,
          product,
          language,
          allowDiscount,
        }) ?? [],
    ),
    withoutPrice: all.filter(({ price }) => !price?.length).map(({ id }) => id),
  };
};

export const getOthersHaveViewedProducts = (
  widgets: GetProductWidgetsQuery['getProductWidgets'] | undefined,
): ProductSummary[] =>
  (widgets?.find(({ name }) => name === 'othersHaveViewed')?.products ?? []).flatMap(
    (product) =>
      parseProductDescription({ dataSource: EDataSource.APPSYNC, product, language: '' }) ?? [],
  );

/** The rows that have a title and products, without the product whose page this is. */
export const getWidgets = (
  shownId: number,
  rows: readonly ProductWidgetRecord[],
): ProductWidgetRecord[] =>
  rows
    .map((row) => ({ ...row, products: row.products.filter(({ id }) => id !== shownId) }))
    .filter(({ title, products }) => title !== '' && products.length > 0);
