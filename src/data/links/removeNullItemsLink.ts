import { ApolloLink } from '@apollo/client';
import { map } from 'rxjs';

const isEmptyEntry = (entry: unknown): boolean =>
  entry === null ||
  // A page of the catalogue holds its products one level deeper.
  (typeof entry === 'object' && 'node' in entry && entry.node === null);

/** Changes the answer in place: nobody else has it yet, and a listing is long. */
function removeNullItems(value: unknown): void {
  if (typeof value !== 'object' || value === null) return;
  if (Array.isArray(value)) {
    const entries = value.filter((entry) => !isEmptyEntry(entry));
    if (entries.length < value.length) value.splice(0, value.length, ...entries);
  }
  Object.values(value).forEach(removeNullItems);
}

/**
 * A server leaves null in a list where it could not tell one of the entries, whatever its schema says. No
 * screen has a use for that, and one product must not cost the customer all the others.
 */
export const removeNullItemsLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    map((result) => {
      removeNullItems(result.data);
      return result;
    }),
  ),
);
