import type { ApolloClient } from '@apollo/client';
import { canonicalStringify } from '@apollo/client/utilities';

/** A query's answer, and the client that gave it. */
type Answer<Data> = {
  data: Data | undefined;
  variables: object | undefined;
  client: ApolloClient;
  /** Another one begins with each customer. */
  cacheGeneration: number;
  /** How often the answers before it had become old. */
  refreshCount: number;
  /** The cache alone answers: what was removed there is gone. */
  isOfCache: boolean;
};

export type RetainedResult<Data> = Answer<Data> & {
  data: Data;
  /** The answer as it came; `data` is an earlier one with the same content. */
  received: Data;
};

/** Ignores the order of keys: Apollo changes that of variables. */
const isSame = (left: unknown, right: unknown) =>
  left === right || canonicalStringify(left) === canonicalStringify(right);

/**
 * What a screen goes on showing while its question is asked anew, whether that fails or another client
 * has taken over. A new answer with the same content leaves the old object, so that nothing is redrawn.
 */
export function retainResult<Data>(
  held: RetainedResult<Data> | undefined,
  answer: Answer<Data>,
): RetainedResult<Data> | undefined {
  const { data, client, isOfCache } = answer;
  const isSameQuestion =
    held &&
    held.cacheGeneration === answer.cacheGeneration &&
    isSame(held.variables, answer.variables);
  const known = isSameQuestion ? held : undefined;
  if (!data) return isOfCache && known?.client === client ? undefined : known;
  if (known?.received === data) return known;
  // One client keeps the object of what hasn't changed, and compares for itself.
  const isRepeated = known && known.client !== client && isSame(known.data, data);
  return { ...answer, data: isRepeated ? known.data : data, received: data };
}
