import type { ApolloClient } from '@apollo/client';
import { canonicalStringify } from '@apollo/client/utilities';

/** A query's result, and the client that has fetched it. */
type Answer<Data> = {
  data: Data | undefined;
  variables: object | undefined;
  client: ApolloClient;
  /** Goes up with each change of customer. */
  cacheGeneration: number;
  /** Goes up when all earlier results are outdated. */
  refreshCount: number;
  /**
   * Whether the query reads only the cache. If so, data that is removed from the cache must also disappear
   * from the screen.
   */
  isOfCache: boolean;
};

export type RetainedResult<Data> = Answer<Data> & {
  data: Data;
  /** The object that Apollo has returned. `data` may be an earlier object with the same content. */
  received: Data;
};

/** Ignores the order of keys, because Apollo changes it in variables. */
const isSame = (left: unknown, right: unknown) =>
  left === right || canonicalStringify(left) === canonicalStringify(right);

/**
 * Keeps a result on the screen while the same query is fetched again. If the new result has the same content,
 * the old object stays, so that nothing renders again.
 */
export function retainResult<Data>(
  held: RetainedResult<Data> | undefined,
  answer: Answer<Data>,
): RetainedResult<Data> | undefined {
  const { data, client, isOfCache } = answer;
  const isSameQuery =
    held &&
    held.cacheGeneration === answer.cacheGeneration &&
    isSame(held.variables, answer.variables);
  const known = isSameQuery ? held : undefined;
  if (!data) return isOfCache && known?.client === client ? undefined : known;
  if (known?.received === data) return known;
  // A new client returns unchanged data as a new object.
  const isRepeated = known && known.client !== client && isSame(known.data, data);
  return { ...answer, data: isRepeated ? known.data : data, received: data };
}
