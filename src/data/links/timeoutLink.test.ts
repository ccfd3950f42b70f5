/*
 * Sends a query and a mutation through `timeoutLink` to a link that never answers, and collects
 * their errors in the order in which they fail. The clock is fake, so the limits pass without real
 * waiting.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { NEVER } from 'rxjs';

import { GetSalesInfoDocument, LogoutDocument } from '../commerce/generated';
import { isOutcomeUnknown } from '../errors/unknownOutcome';
import { isNetworkError } from '../errors/networkError';
import { timeoutLink } from './timeoutLink';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('without an answer, a query fails like a lost connection, and a mutation has an unknown outcome', async () => {
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    link: ApolloLink.from([timeoutLink, new ApolloLink(() => NEVER)]),
    devtools: { enabled: false },
  });
  const failures: unknown[] = [];
  const keep = (failure: unknown) => failures.push(failure);
  void client.query({ query: GetSalesInfoDocument }).catch(keep);
  void client.mutate({ mutation: LogoutDocument, variables: { token: 'ada' } }).catch(keep);

  // Past the 20 seconds of a query, but short of the 40 of a mutation.
  await jest.advanceTimersByTimeAsync(21_000);
  expect(failures.map(isNetworkError)).toEqual([true]);
  // 41 seconds in all, so the mutation has now failed too.
  await jest.advanceTimersByTimeAsync(20_000);
  expect(failures.map(isOutcomeUnknown)).toEqual([true, true]);
});
