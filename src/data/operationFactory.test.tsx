/*
 * Renders the query and mutation hooks with Apollo clients whose links answer from memory, and
 * checks what a screen receives while variables, client or customer change. `connect` puts a
 * client on the shared `commerceEndpoint` and returns the list of customer ids requested through
 * it. A second call within a test is the replacement: its cache is empty, so an open query has to
 * fetch again. `open` renders the query hook and collects what its callbacks report. The endpoints
 * outlive a test, so each test installs its own client before it renders a hook.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { delay, of, Subject } from 'rxjs';

import { useAutosuggestionQuery } from './catalogue/operations';
import { useGetCustomerQuery, useLogoutMutation } from './commerce/operations';
import { catalogueEndpoint, commerceEndpoint } from './operationFactory';

const customer = (email: string) => ({
  data: {
    getCustomer: { __typename: 'Customer', email, salesEligibilityTags: [], listAddress: null },
  },
});

/** Answers queries with `answer`. A mutation gets its result when the test emits one through `change`. */
function connect(answer: (customerId: number) => object, change = new Subject<object>()) {
  const asked: number[] = [];
  const link = new ApolloLink(({ variables, operationType }) => {
    if (operationType === 'mutation') return change;
    // Noted before `answer` runs, so that a request whose answer throws is counted as well.
    asked.push(Number(variables.customerId));
    return of(answer(Number(variables.customerId))).pipe(delay(1));
  });
  commerceEndpoint.client = new ApolloClient({
    cache: new InMemoryCache(),
    link,
    devtools: { enabled: false },
  });
  return asked;
}

type Props = { customerId: number; skip?: boolean };

function open(initialProps: Props) {
  // Emails and error messages share one list, so that a test can check their order and number.
  const received: string[] = [];
  const view = renderHook(
    ({ customerId, skip }: Props) =>
      useGetCustomerQuery({
        variables: { customerId },
        skip,
        onCompleted: ({ getCustomer }) => received.push(getCustomer?.email ?? 'nobody'),
        onError: ({ message }) => received.push(message),
      }),
    { initialProps },
  );
  return { ...view, received };
}

it('reports each result once: first, refetched and cached results, and errors', async () => {
  const asked = connect((id) =>
    id === 3 ? { errors: [{ message: 'refused' }] } : customer(`${id}@korvel.test`),
  );
  const { result, rerender, received } = open({ customerId: 1 });
  await waitFor(() => expect(received).toEqual(['1@korvel.test']));

  // The email hasn't changed, but it must be reported again: the loading state of the refetch
  // clears the hook's note of what it has already reported.
  await act(() => result.current.refetch());
  expect(received).toEqual(['1@korvel.test', '1@korvel.test']);

  rerender({ customerId: 2 });
  await waitFor(() => expect(received.at(-1)).toBe('2@korvel.test'));
  // Customer 1 now comes from the cache. The result is still reported, because the variables
  // differ from those of the last report.
  rerender({ customerId: 1 });
  await waitFor(() => expect(received.at(-1)).toBe('1@korvel.test'));
  rerender({ customerId: 3 });
  await waitFor(() => expect(received.at(-1)).toBe('refused'));

  // The requests are the first one, the refetch, customer 2 and customer 3. The return to customer
  // 1 sent none, hence five reports for four requests.
  expect(asked).toEqual([1, 1, 2, 3]);
  expect(received).toHaveLength(5);
});

it('returns no data while the query is skipped', async () => {
  connect(() => customer('ada@korvel.test'));
  const { result, rerender } = open({ customerId: 1 });
  await waitFor(() => expect(result.current.data?.getCustomer?.email).toBe('ada@korvel.test'));

  rerender({ customerId: 1, skip: true });
  expect(result.current).toMatchObject({
    data: undefined,
    loading: false,
  });
});

describe('when the client is replaced', () => {
  const emailOf = (view: ReturnType<typeof open>) => view.result.current.data?.getCustomer?.email;

  it('keeps the data until the new client has fetched it, and the same object if nothing has changed', async () => {
    connect(() => customer('ada@korvel.test'));
    const view = open({ customerId: 1 });
    await waitFor(() => expect(emailOf(view)).toBe('ada@korvel.test'));
    const known = view.result.current.data;

    connect(() => {
      throw new Error('Network request failed');
    });
    await waitFor(() => expect(view.result.current.error).toBeDefined());
    expect(view.result.current).toMatchObject({ data: known, loading: false });

    const asked = connect(() => customer('ada@korvel.test'));
    // The three reports are the first email, the failure and the email from the third client.
    await waitFor(() => expect(view.received).toHaveLength(3));
    expect(asked).toEqual([1]);
    expect(view.result.current.error).toBeUndefined();
    // Compares identity, not content: the new client has built an equal object, but the screen
    // must keep the one it had.
    expect(view.result.current.data).toBe(known);

    connect(() => customer('new@korvel.test'));
    await waitFor(() => expect(emailOf(view)).toBe('new@korvel.test'));
  });

  it('keeps the data also if the variables have changed before', async () => {
    const replaceClient = (link: ApolloLink) => {
      catalogueEndpoint.client = new ApolloClient({
        cache: new InMemoryCache(),
        link,
        devtools: { enabled: false },
      });
    };
    replaceClient(new ApolloLink(() => of({ data: { autosuggestion: [] } }).pipe(delay(1))));
    const { result, rerender } = renderHook(
      ({ lang }: { lang: string }) =>
        useAutosuggestionQuery({ variables: { with: { country: 'ca', lang }, where: [] } }),
      { initialProps: { lang: 'en' } },
    );
    await waitFor(() => expect(result.current.data).toBeDefined());
    rerender({ lang: 'fr' });
    // The English suggestions don't belong to the new variables, so they aren't kept here.
    expect(result.current.data).toBeUndefined();
    await waitFor(() => expect(result.current.data).toBeDefined());

    // This link never answers, so data seen afterwards can only be what the hook has kept.
    act(() => replaceClient(new ApolloLink(() => new Subject())));
    // The endpoint tells its listeners in a microtask. This lets it run, so that the hook has
    // rendered with the new client before the check.
    await act(async () => {});
    expect(result.current.data).toBeDefined();
  });

  it('repeats a running refetch with the new client', async () => {
    connect(() => customer('old@korvel.test'));
    const view = open({ customerId: 1 });
    await waitFor(() => expect(emailOf(view)).toBe('old@korvel.test'));

    // Not awaited yet: the client must be replaced while this request is still running. The
    // promise then has to deliver the new client's answer instead of the old one's.
    const refetched = view.result.current.refetch();
    connect(() => customer('new@korvel.test'));
    await act(async () => {
      expect((await refetched).data?.getCustomer?.email).toBe('new@korvel.test');
    });
    expect(emailOf(view)).toBe('new@korvel.test');
  });

  it('refetches after a mutation that was sent by the old client', async () => {
    let email = 'old@korvel.test';
    const answerToChange = new Subject<object>();
    connect(() => customer(email), answerToChange);
    const view = open({ customerId: 1 });
    const { result: changing } = renderHook(() => useLogoutMutation());
    await waitFor(() => expect(emailOf(view)).toBe(email));
    const [change] = changing.current;
    // Must be sent before the next `connect`, because the mutation hook remembers the endpoint's
    // client at the time of the call and compares it when the answer arrives.
    act(() => void change({ variables: { token: 'ada' } }));

    const asked = connect(() => customer(email));
    // The new client must have fetched the old email before `email` changes. Otherwise its first
    // request could already return the new one, and the test would pass without a refetch.
    await waitFor(() => expect(view.received).toHaveLength(2));
    email = 'new@korvel.test';
    act(() => {
      answerToChange.next({ data: { doLogout: true } });
      answerToChange.complete();
    });
    await waitFor(() => expect(emailOf(view)).toBe(email));
    // One request for the replacement and one after the mutation.
    expect(asked).toEqual([1, 1]);
  });

  it('shows no data of the previous customer, even if the variables are the same', async () => {
    connect(() => customer('ada@korvel.test'));
    const view = open({ customerId: 1 });
    await waitFor(() => expect(emailOf(view)).toBe('ada@korvel.test'));

    connect(() => {
      throw new Error('Network request failed');
    });
    // Unless a client factory is set, this keeps the client that `connect` has just installed and
    // raises only the counters. The failed request brings no data, so the old email would stay
    // visible if the hook ignored the change of `cacheGeneration`.
    commerceEndpoint.resetForNewCustomer();
    await waitFor(() => expect(view.result.current.error).toBeDefined());
    expect(view.result.current.data).toBeUndefined();
  });
});
