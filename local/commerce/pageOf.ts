/**
 * Cuts a list into numbered pages and converts only the entries of the requested one.
 */
export type Paged = { customerId: number; languageCode: string; page?: number | null };

export function pageOf<Entry, Answer>(
  entries: readonly Entry[],
  page: number | null | undefined,
  toAnswer: (entry: Entry) => Answer,
  size = 10,
) {
  // A missing, zero or negative page becomes 1. Page 3 of 25 entries holds the last 5, and a page
  // past the end is empty.
  const current = Math.max(page ?? 1, 1);
  const collection = entries.slice((current - 1) * size, current * size).map(toAnswer);
  return {
    collection,
    meta: {
      total: entries.length,
      count: collection.length,
      page: current,
      totalPages: Math.ceil(entries.length / size),
    },
  };
}
