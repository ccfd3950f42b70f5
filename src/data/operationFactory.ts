import {
  type ApolloClient,
  type ErrorLike,
  NetworkStatus,
  type ObservableQuery,
  type OperationVariables,
  type TypedDocumentNode,
} from '@apollo/client';
import { useLazyQuery, useMutation, useQuery } from '@apollo/client/react';
import {
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { asapScheduler, map, observeOn } from 'rxjs';

import { createListeners } from '../base/listeners';
import { retainResult, type RetainedResult } from './retainedResult';

type Callbacks<Data> = {
  /** Called with each result, including cached and refetched ones. */
  onCompleted?: (data: Data) => void;
  onError?: (error: ErrorLike) => void;
};
type QueryOptions<Data, Variables extends OperationVariables> = useQuery.Options<Data, Variables> &
  Callbacks<Data>;
type QueryArguments<Data, Variables extends OperationVariables> =
  Record<string, never> extends Variables
    ? [options?: QueryOptions<Data, Variables>]
    : [options: QueryOptions<Data, Variables>];

type OperationDefaults = ReturnType<typeof createEndpoint>;

type EndpointState = {
  client: ApolloClient | undefined;
  /** Goes up with each change of customer. Results of an earlier generation are never shown. */
  cacheGeneration: number;
  /**
   * Counts the calls of `refreshAll` and `resetForNewCustomer`. Each call makes all earlier results outdated.
   */
  refreshCount: number;
};

/** The Apollo client for one server. If it is replaced, open queries move to the new one. */
function createEndpoint() {
  let current: EndpointState = { client: undefined, cacheGeneration: 0, refreshCount: 0 };
  let build: () => ApolloClient | undefined = () => current.client;
  const { subscribe, notify } = createListeners();

  function change(next: EndpointState) {
    current = next;
    // A provider may set the client during its render, when React can't update other components yet.
    queueMicrotask(notify);
  }

  return {
    get client() {
      return current.client;
    },
    /** Open queries keep their data until the new client has fetched it again. */
    set client(client) {
      if (client !== current.client) change({ ...current, client });
    },
    /** Sets how `refreshAll` and `resetForNewCustomer` build a client with an empty cache. */
    setClientFactory(next: () => ApolloClient) {
      build = next;
    },
    /** Replaces the client with one that has an empty cache. All open queries are fetched again. */
    refreshAll: () =>
      change({ ...current, client: build(), refreshCount: current.refreshCount + 1 }),
    /**
     * Removes all data of the earlier customer, from the cache and from open screens. Call this at each
     * change of customer: a new client alone would leave the data on open screens.
     */
    resetForNewCustomer: () =>
      change({
        client: build(),
        cacheGeneration: current.cacheGeneration + 1,
        refreshCount: current.refreshCount + 1,
      }),
    getState: () => current,
    subscribe,
  };
}

export const commerceEndpoint = createEndpoint();
export const catalogueEndpoint = createEndpoint();

/** How often the customer has changed since the app started. */
export const useCustomerChangeCount = (): number => useEndpoint(commerceEndpoint).cacheGeneration;

const useEndpoint = ({ subscribe, getState }: OperationDefaults) =>
  useSyncExternalStore(subscribe, getState, getState);

/** Apollo's `useQuery` has no callbacks any more, but many screens need them for analytics. */
function useQueryCallbacks<Data, Variables extends OperationVariables>(
  observable: ObservableQuery<Data, Variables>,
  { onCompleted, onError }: Callbacks<Data>,
  { active, pages }: { active: boolean; pages: boolean },
) {
  const report = useEffectEvent(({ data, error }: ObservableQuery.Result<Data>) => {
    if (error) onError?.(error);
    else if (data) onCompleted?.(data as Data);
  });
  useEffect(() => {
    if (!active) return;
    let reported: string | undefined;
    const answers = observable.pipe(
      map((result) => ({ result, asked: JSON.stringify(observable.variables ?? {}) })),
      // A cached result may arrive during a render, which is too early for callbacks.
      observeOn(asapScheduler),
    );
    const subscription = answers.subscribe(({ result, asked }) => {
      if (result.loading) {
        if (pages || result.networkStatus !== NetworkStatus.fetchMore) reported = undefined;
      } else if (reported !== asked) {
        reported = asked;
        report(result);
      }
    });
    return () => subscription.unsubscribe();
  }, [observable, active, pages]);
}

/** Apollo's own type works only if TypeScript can tell whether variables are required. */
const useAnyQuery = useQuery as <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: Omit<QueryOptions<Data, Variables>, keyof Callbacks<Data>>,
) => useQuery.Result<Data, Variables, 'empty' | 'complete'>;

/**
 * Returns the same function at every render. If the client is replaced during a refetch, the function fetches
 * again with the new client.
 */
function useRefetch<Data, Variables extends OperationVariables>(
  open: ObservableQuery<Data, Variables>,
  client: ApolloClient,
  endpoint: OperationDefaults,
) {
  const latest = useRef({ open, client });
  useLayoutEffect(() => {
    latest.current = { open, client };
  }, [open, client]);

  const [refetch] = useState(() => async (variables?: Partial<Variables>) => {
    const asked = latest.current;
    const isReplaced = () => endpoint.client !== undefined && endpoint.client !== asked.client;
    try {
      const result = await asked.open.refetch(variables);
      if (!isReplaced()) return result;
    } catch (error) {
      if (!isReplaced()) throw error;
    }
    const { query, options } = asked.open;
    return (endpoint.client ?? asked.client).query<Data, Variables>({
      query,
      variables: { ...asked.open.variables, ...variables },
      fetchPolicy: options.fetchPolicy === 'no-cache' ? 'no-cache' : 'network-only',
      context: options.context,
    });
  });
  return refetch;
}

export function createQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  endpoint: OperationDefaults,
) {
  /** Keeps `data` while the same query is fetched again, even if the last attempt has failed. */
  return function useOperation(...[options]: QueryArguments<Data, Variables>) {
    const { client, cacheGeneration, refreshCount } = useEndpoint(endpoint);
    const { onCompleted, onError, ...given } = options ?? ({} as QueryOptions<Data, Variables>);
    const { skip = false, notifyOnNetworkStatusChange: showsRefetches = false } = given;
    const active = !skip && Boolean(onCompleted ?? onError);
    const [held, setHeld] = useState<RetainedResult<Data>>();
    // `previousData` is left out, because it could be an earlier customer's.
    const { previousData: _, ...result } = useAnyQuery(document, {
      client,
      ...given,
      // Makes Apollo also report refetches with an unchanged result, and retries after an error.
      notifyOnNetworkStatusChange: showsRefetches || active || !held,
    });
    useQueryCallbacks(
      result.observable,
      { onCompleted, onError },
      { active, pages: showsRefetches },
    );
    const refetch = useRefetch(result.observable, result.client, endpoint);

    const kept = skip
      ? undefined
      : retainResult(held, {
          data: result.data as Data | undefined,
          variables: result.variables,
          client: result.client,
          cacheGeneration,
          refreshCount,
          isOfCache: given.fetchPolicy === 'cache-only',
        });
    if (kept !== held) setHeld(kept);

    const data = kept?.data;
    const loading = result.loading && !skip && (showsRefetches || !data);
    return { ...result, data, refreshCount: kept?.refreshCount, loading, refetch };
  };
}

export function createLazyQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  endpoint: OperationDefaults,
) {
  return function useOperation(options?: useLazyQuery.Options<Data, Variables>) {
    return useLazyQuery<Data, Variables>(document, {
      client: useEndpoint(endpoint).client,
      ...options,
    });
  };
}

/**
 * The returned function always rejects if the mutation fails. If the client was replaced meanwhile, open
 * queries are fetched again.
 */
export function createMutation<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  endpoint: OperationDefaults,
) {
  return function useOperation(options?: useMutation.Options<Data, Variables>) {
    const [send, result] = useMutation<Data, Variables>(document, {
      client: useEndpoint(endpoint).client,
      ...options,
    });
    const [mutate] = useState(() => (...given: Parameters<typeof send>) => {
      const asked = endpoint.client;
      const answer = send(...given);
      const follow = () => {
        if (endpoint.client !== asked) void endpoint.client?.refetchQueries({ include: 'active' });
      };
      answer.then(follow, follow);
      return answer;
    });
    return [mutate, result] as const;
  };
}
