/**
 * The indexes of the items to render. Each position in the result is one component, which is reused for other
 * items while the customer scrolls.
 */
export const getRenderedItems = ({
  firstVisible,
  count,
  visible,
  spare,
}: {
  firstVisible: number;
  count: number;
  visible: number;
  /** How many more items to render on each side of the visible ones. */
  spare: number;
}): number[] => {
  const size = Math.min(count, visible + spare * 2);
  const first = Math.max(0, Math.min(firstVisible - spare, count - size));
  // Item `i` is always at the place `i % size`, so that scrolling never moves it to another component.
  return Array.from(
    { length: size },
    (_, place) => first + ((((place - first) % size) + size) % size),
  );
};

/** Puts the reused components into the order of the list. `head` is the place of the first one. */
export const toReadingOrder = (items: readonly number[], head: number) => {
  const views = items.map((item, place) => ({ item, place }));
  return [...views.slice(head), ...views.slice(0, head)];
};
