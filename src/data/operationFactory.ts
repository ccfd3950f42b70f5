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
  /** Receives each answer, also a cached one and the answer to a refetch. */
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
  /** Another one begins with each customer: nothing that was answered before is shown in it. */
  cacheGeneration: number;
  /** How often all earlier answers have become old. A client that is built for new flags makes none old. */
  refreshCount: number;
};

/** What every operation of an endpoint starts from. Open queries follow a client that is replaced. */
function createEndpoint() {
  let current: EndpointState = { client: undefined, cacheGeneration: 0, refreshCount: 0 };
  let build: () => ApolloClient | undefined = () => current.client;
  const { subscribe, notify } = createListeners();

  function change(next: EndpointState) {
    current = next;
    // A provider may build its client while it draws; readers are drawn again only afterwards.
    queueMicrotask(notify);
  }

  return {
    get client() {
      return current.client;
    },
    /** Open queries keep what they show until this client has answered them, too. */
    set client(client) {
      if (client !== current.client) change({ ...current, client });
    },
    /** How the next client is made, when one has to begin with an empty cache. */
    setClientFactory(next: () => ApolloClient) {
      build = next;
    },
    /** Has everything that is shown asked anew, and trusts nothing that was answered before. */
    refreshAll: () =>
      change({ ...current, client: build(), refreshCount: current.refreshCount + 1 }),
    /**
     * For a change of customer: nothing that the server has answered to the earlier one stays, neither in the
     * cache nor on an open screen, whether or not new flags follow.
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

/** How often the customer has changed in this run. */
export const useCustomerChangeCount = (): number => useEndpoint(commerceEndpoint).cacheGeneration;

const useEndpoint = ({ subscribe, getState }: OperationDefaults) =>
  useSyncExternalStore(subscribe, getState, getState);

/** The client's own queries have no callbacks any more; many screens report what they receive. */
function useAnswers<Data, Variables extends OperationVariables>(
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
      // A cached answer arrives while the view draws, too early for what callbacks do.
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

/** The library's own type works only where it can see whether variables are required. */
const useAnyQuery = useQuery as <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options: Omit<QueryOptions<Data, Variables>, keyof Callbacks<Data>>,
) => useQuery.Result<Data, Variables, 'empty' | 'complete'>;

/**
 * The same function for as long as the view is shown. A question whose client is replaced before its answer
 * arrives is put to the new one: nobody would see what the old client receives.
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
  /** `data` stays while the same question is asked anew, also beside the `error` of the last try. */
  return function useOperation(...[options]: QueryArguments<Data, Variables>) {
    const { client, cacheGeneration, refreshCount } = useEndpoint(endpoint);
    const { onCompleted, onError, ...given } = options ?? ({} as QueryOptions<Data, Variables>);
    const { skip = false, notifyOnNetworkStatusChange: showsRefetches = false } = given;
    const active = !skip && Boolean(onCompleted ?? onError);
    const [held, setHeld] = useState<RetainedResult<Data>>();
    // Left out: what was answered before could be an earlier customer's.
    const { previousData: _, ...result } = useAnyQuery(document, {
      client,
      ...given,
      // Without it, an answer that changes nothing would go unnoticed, and so would a try after a failure.
      notifyOnNetworkStatusChange: showsRefetches || active || !held,
    });
    useAnswers(result.observable, { onCompleted, onError }, { active, pages: showsRefetches });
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
 * A refused mutation rejects its promise, also where `onError` is given. When the client was replaced
 * before the answer arrived, the new one may have received how things stood before: it asks again.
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
