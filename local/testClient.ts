import {
  ApolloLink,
  CombinedGraphQLErrors,
  type OperationVariables,
  type TypedDocumentNode,
} from '@apollo/client';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getOperationAST, OperationTypeNode, type DocumentNode } from 'graphql';
import { tap } from 'rxjs';

import * as catalogueOperations from '../src/data/catalogue/operations';
import { createCache, createClient } from '../src/data/clients/createClient';
import * as commerceOperations from '../src/data/commerce/operations';
import { catalogueLinks, commerceLinks } from '../src/data/links/linkChains';
import { catalogueEndpoint, commerceEndpoint } from '../src/data/operationFactory';

type Request = { variables: OperationVariables; fetchPolicy: 'network-only' };
type QueryState = { data?: unknown; error?: Error; loading: boolean };
type Mutation = readonly [send: () => Promise<{ data?: unknown }>, state: object];
type OperationObject = (request: Request) => QueryState | Mutation;

const isMutation = (state: QueryState | Mutation): state is Mutation => Array.isArray(state);

const endpoints = {
  halcyra: { operations: catalogueOperations, defaults: catalogueEndpoint },
  appSync: { operations: commerceOperations, defaults: commerceEndpoint },
};

/** The app's own client for one server, with its hooks, links and cache. Tests set the token in `session`. */
export function createTestClient(endpoint: keyof typeof endpoints) {
  const { operations, defaults } = endpoints[endpoint];
  const objects = new Map(Object.entries(operations) as [string, OperationObject][]);
  const sent = new Set<string>();
  const session = { token: '' };
  let answered: unknown;

  const notes = new ApolloLink((operation, forward) => {
    sent.add(operation.operationName ?? '');
    if (session.token) operation.setContext({ headers: { token: session.token } });
    return forward(operation).pipe(
      tap(({ data }) => {
        answered = data;
      }),
    );
  });
  const links = endpoint === 'appSync' ? commerceLinks([]) : catalogueLinks();
  const client = createClient(createCache(endpoint), ApolloLink.from([notes, links]));

  async function run(useOperation: OperationObject, variables: OperationVariables) {
    defaults.client = client;
    const view = renderHook(() => useOperation({ variables, fetchPolicy: 'network-only' }));
    const read = () => view.result.current;
    try {
      const first = read();
      if (isMutation(first)) return (await act(() => first[0]())).data;
      await waitFor(() => expect(read()).toHaveProperty('loading', false), { interval: 5 });
      const state = read();
      if (isMutation(state)) throw new Error('A query became a mutation');
      if (state.error) throw state.error;
      return state.data;
    } finally {
      view.unmount();
    }
  }

  /** Sends an operation through the hook that screens use for it. */
  const ask = async <Data, Variables extends OperationVariables>(
    document: TypedDocumentNode<Data, Variables>,
    variables: Variables,
  ): Promise<Data> => {
    const name = objectNames(document)[0] ?? '';
    const useOperation = objects.get(name);
    if (!useOperation) throw new Error(`There is no ${name}`);
    const data = await run(useOperation, variables);
    if (!data) throw new Error('An answer without data');
    // Screens read the cache, so it must return exactly what the server has answered.
    expect(data).toEqual(answered);
    return data as Data;
  };

  const held: (() => void)[] = [];
  /** Sends a query, and remembers the answer for `expectHeld`. */
  const hold = async <Data, Variables extends OperationVariables>(
    query: TypedDocumentNode<Data, Variables>,
    variables: Variables,
  ) => {
    const data = await ask(query, variables);
    held.push(() => expect(client.readQuery({ query, variables })).toEqual(data));
  };
  /** Checks that later requests haven't changed the answers that open screens show. */
  const expectHeld = () => held.forEach((expectSame) => expectSame());

  return { ask, hold, expectHeld, client, sent, session, objectNames: [...objects.keys()] };
}

/** The operations of a generated module. */
const operationsOf = (documents: object) =>
  Object.entries(documents).flatMap(([name, document]) =>
    name.endsWith('Document') ? [document as DocumentNode] : [],
  );

/** The names of the hooks for an operation. */
function objectNames(document: DocumentNode): string[] {
  const operation = getOperationAST(document);
  const name = operation?.name?.value ?? '';
  const stem = `use${name.charAt(0).toUpperCase()}${name.slice(1)}`;
  return operation?.operation === OperationTypeNode.MUTATION
    ? [`${stem}Mutation`]
    : [`${stem}Query`, `${stem}LazyQuery`];
}

/** Checks that every operation has its hooks, and was sent through them. */
export function expectAllSent(
  { sent, objectNames: given }: ReturnType<typeof createTestClient>,
  documents: object,
) {
  const operations = operationsOf(documents);
  expect([...given].sort()).toEqual(operations.flatMap(objectNames).sort());
  const names = operations.map((document) => getOperationAST(document)?.name?.value ?? '');
  expect([...sent].sort()).toEqual(names.sort());
}

/** The error type that a request is refused with, or "accepted". */
export const refusalOf = (request: Promise<unknown>) =>
  request.then(
    () => 'accepted',
    (error: unknown) => {
      if (!CombinedGraphQLErrors.is(error)) throw error;
      const [first] = error.errors;
      return first && 'errorType' in first ? first.errorType : first?.message;
    },
  );
