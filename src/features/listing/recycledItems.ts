/** The items of a list to draw, by the place that each one takes among the reused views. */
export const getDrawnItems = ({
  firstVisible,
  count,
  visible,
  spare,
}: {
  firstVisible: number;
  count: number;
  visible: number;
  /** Before and behind the visible ones. */
  spare: number;
}): number[] => {
  const size = Math.min(count, visible + spare * 2);
  const first = Math.max(0, Math.min(firstVisible - spare, count - size));
  // A view keeps its item until that is far away; then it takes the next one on the other side.
  return Array.from(
    { length: size },
    (_, place) => first + ((((place - first) % size) + size) % size),
  );
};

/** The reused views from that place on, and around to the one before it. */
export const toReadingOrder = (items: readonly number[], head: number) => {
  const views = items.map((item, place) => ({ item, place }));
  return [...views.slice(head), ...views.slice(0, head)];
};
