import { canBeBought, type LineItem } from '../bag/lineItems';

/** The size skus of the ticked wishes, in the order in which they were ticked. */
export type Selection = readonly string[];

export const tick = (selection: Selection, isTicked: boolean, sku: string): Selection => {
  const others = selection.filter((one) => one !== sku);
  return isTicked ? [...others, sku] : others;
};

export const tickAllOrNone = (selection: Selection, wishes: readonly LineItem[]): Selection =>
  areAllTicked(selection, wishes) ? [] : wishes.map(({ size }) => size.sku);

export const areAllTicked = (selection: Selection, wishes: readonly LineItem[]): boolean =>
  wishes.length > 0 && wishes.every(({ size }) => selection.includes(size.sku));

/** The ticked wishes as they are now: one may have sold out, or gone, since it was ticked. */
export const readSelection = (selection: Selection, wishes: readonly LineItem[]) => {
  const selectedItems = selection.flatMap(
    (sku) => wishes.find(({ size }) => size.sku === sku) ?? [],
  );
  return { selectedItems, selectedItemsToMoveToCart: selectedItems.filter(canBeBought) };
};
