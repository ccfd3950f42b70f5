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
  const places = arrivedIds.map((id) => earlierIds.indexOf(id)).filter((place) => place >= 0);
  // The entries up to the last one that has arrived again have moved or are gone, if they haven't arrived.
  const rest = earlier.slice((places.at(-1) ?? -1) + 1);
  return [...arrived, ...rest.filter((entry) => !arrivedIds.includes(identify(entry) || entry))];
};
