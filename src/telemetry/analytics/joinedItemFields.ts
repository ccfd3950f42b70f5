/*
 * Flattens the items of an order or a return into parallel texts, to which each item adds one
 * entry in the same order.
 */
import type { Maybe } from './defineEvent';

type Item = { id?: unknown; sku?: unknown; brandId?: unknown; brand?: unknown; size?: unknown };

/** Joins the values of all items with ",", one text for each field. */
function joinItemFields(items: Maybe<readonly Item[]>) {
  // join writes null and undefined as empty text: ids of undefined and 5 give ",5".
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
