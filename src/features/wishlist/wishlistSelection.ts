import { canBeBought, type LineItem } from '../bag/lineItems';

/** The skus of the selected pieces, in the order in which they were selected. */
export type Selection = readonly string[];

export const tick = (selection: Selection, isTicked: boolean, sku: string): Selection => {
  const others = selection.filter((one) => one !== sku);
  return isTicked ? [...others, sku] : others;
};

export const tickAllOrNone = (selection: Selection, wishes: readonly LineItem[]): Selection =>
  areAllTicked(selection, wishes) ? [] : wishes.map(({ size }) => size.sku);

export const areAllTicked = (selection: Selection, wishes: readonly LineItem[]): boolean =>
  wishes.length > 0 && wishes.every(({ size }) => selection.includes(size.sku));

/** The selected pieces as they are now: some may have been sold out or removed since. */
export const readSelection = (selection: Selection, wishes: readonly LineItem[]) => {
  const selectedItems = selection.flatMap(
    (sku) => wishes.find(({ size }) => size.sku === sku) ?? [],
  );
  return { selectedItems, selectedItemsToMoveToCart: selectedItems.filter(canBeBought) };
};
