/**
 * Joins a list that is being fetched again with the rest of its earlier version. `identify` returns an
 * entry's number. Entries without a number are never taken for the same.
 */
export const joinEntries = <Entry>(
  arrived: readonly Entry[],
  earlier: readonly Entry[],
  identify: (entry: Entry) => unknown,
): readonly Entry[] => {
  const arrivedIds = arrived.map((entry) => identify(entry) || entry);
  const earlierIds = earlier.map((entry) => identify(entry) || entry);
  const lastKnownId = arrivedIds.filter((id) => earlierIds.includes(id)).at(-1);
  // The earlier list continues behind this entry. Whatever is missing in front of it is gone, or arrives later.
  const rest = earlier.slice(earlierIds.findIndex((id) => id === lastKnownId) + 1);
  return [...arrived, ...rest.filter((entry) => !arrivedIds.includes(identify(entry) || entry))];
};
