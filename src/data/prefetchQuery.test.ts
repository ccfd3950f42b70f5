/*
 * Counts the requests that reach a test shop, which shows whether a screen used the prefetched
 * answer or asked the server itself. `ask` prefetches, and `open` renders the screen's own query.
 * By default both use the same variables, and a test passes the same policy to both. Waiting for
 * the first request in between makes sure that the prefetch comes first.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { openTestShop } from '../../local/testShop';
import { setAppSyncClient } from './clients/commerceClient';
import { createCache } from './clients/createClient';
import { GetSearchSuggestionDocument } from './commerce/generated';
import { useGetSearchSuggestionQuery, useLogoutMutation } from './commerce/operations';
import { commerceEndpoint } from './operationFactory';
import { prefetchQuery } from './prefetchQuery';

const shop = openTestShop();
const operation = 'getSearchSuggestion';
const ofWomen = { country: 'ca', language: 'en', gender: 'women' };
const ofMen = { ...ofWomen, gender: 'men' };

beforeEach(() => setAppSyncClient(createCache('appSync'), []));

type Policy = Parameters<typeof prefetchQuery>[3];

const ask = (fetchPolicy?: Policy) =>
  prefetchQuery(commerceEndpoint, GetSearchSuggestionDocument, ofWomen, fetchPolicy);
const countRequests = async () => (await shop.requests(operation)).length;
const expectRequests = (count: number) =>
  waitFor(async () => expect(await countRequests()).toBe(count));
/** Waits until the answer has reached the app, too. */
const arrival = () => act(() => new Promise((resolve) => setTimeout(resolve, 100)));

const open = (fetchPolicy?: Policy, variables = ofWomen) =>
  renderHook(() => useGetSearchSuggestionQuery({ variables, fetchPolicy })).result;
const expectAnswer = (screen: ReturnType<typeof open>) =>
  waitFor(() => expect(screen.current).toMatchObject({ loading: false, data: expect.anything() }));

test.each([
  ['cache-first', 'under way'],
  ['cache-first', 'there'],
  ['cache-and-network', 'under way'],
  ['cache-and-network', 'there'],
  ['no-cache', 'under way'],
  ['no-cache', 'there'],
] as const)(
  'a screen with the policy %s uses a prefetched answer that is %s, but only once',
  async (policy, standing) => {
    if (standing === 'under way') await shop.answerNext({ operation, held: 'answer' });
    ask(policy);
    await expectRequests(1);
    // Far less than the two seconds for which `prefetchLink` keeps an answer.
    if (standing === 'there') await arrival();
    const screen = open(policy);
    // Only now, so that in the "under way" case the screen has to join the running request.
    await shop.release();
    await expectAnswer(screen);
    expect(await countRequests()).toBe(1);

    // The screen has used up the prefetched answer, so a refetch must reach the server.
    // `cache-first` is left out: its screen may be served from the cache, without taking the
    // answer from the link.
    if (policy !== 'cache-first') {
      await act(() => screen.current.refetch());
      expect(await countRequests()).toBe(2);
    }
  },
);

test('a screen gets the failure of its prefetch, and can then retry', async () => {
  await shop.answerNext({ operation, status: 500 });
  ask();
  await expectRequests(1);
  await arrival();
  const screen = open();
  await waitFor(() => expect(screen.current.error).toBeDefined());
  // The link has replayed the error to the screen, without a second request.
  expect(await countRequests()).toBe(1);

  await act(() => screen.current.refetch());
  await expectAnswer(screen);
  expect(await countRequests()).toBe(2);
});

test.each<[string, () => Promise<unknown>, typeof ofWomen]>([
  ['other variables', async () => {}, ofMen],
  ['another customer', async () => commerceEndpoint.resetForNewCustomer(), ofWomen],
  [
    'a query after a mutation',
    async () => {
      const [logOut] = renderHook(() => useLogoutMutation()).result.current;
      // The outcome doesn't matter, because the link discards prefetched answers as soon as a
      // mutation passes through it.
      await act(() => logOut({ variables: { token: 'ada' } }).catch(() => {}));
    },
    ofWomen,
  ],
])('a prefetched answer isn’t used for %s', async (_, change, variables) => {
  // With this policy the prefetch doesn't write to the cache, so the screen could get the answer
  // only from the link.
  ask('cache-and-network');
  await expectRequests(1);
  await arrival();
  await change();
  await expectAnswer(open('cache-and-network', variables));
  await expectRequests(2);
});
