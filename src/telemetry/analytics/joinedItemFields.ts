import type { Maybe } from './defineEvent';

type Item = { id?: unknown; sku?: unknown; brandId?: unknown; brand?: unknown; size?: unknown };

/** The items of an order or a return as five texts, in the items' order, each joined with ",". */
function joinItemFields(items: Maybe<readonly Item[]>) {
  const joined = (read: (item: Item) => unknown) => (items ?? []).map(read).join(',');
  return {
    ids: joined((item) => item.id),
    skus: joined((item) => item.sku || ''),
    brandIds: joined((item) => item.brandId || 0),
    brandNames: joined((item) => item.brand),
    sizes: joined((item) => item.size || ''),
  };
}

export const getOrderItemIdsAndBrands = joinItemFields;
export const getReturnItemIdsAndBrands = joinItemFields;
