import { ApolloLink } from '@apollo/client';
import { map } from 'rxjs';

const isEmptyEntry = (entry: unknown): boolean =>
  entry === null ||
  // In a page of the catalogue, each product is wrapped in a `node`.
  (typeof entry === 'object' && 'node' in entry && entry.node === null);

/** Changes the response in place: nothing else uses it yet, and copying a long listing would take time. */
function removeNullItems(value: unknown): void {
  if (typeof value !== 'object' || value === null) return;
  if (Array.isArray(value)) {
    const entries = value.filter((entry) => !isEmptyEntry(entry));
    if (entries.length < value.length) value.splice(0, value.length, ...entries);
  }
  Object.values(value).forEach(removeNullItems);
}

/**
 * If a server can't load an item of a list, it sends null instead, whatever its schema says. No screen needs
 * these nulls, and one missing product must not break the whole list.
 */
export const removeNullItemsLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    map((result) => {
      removeNullItems(result.data);
      return result;
    }),
  ),
);
