import { ApolloLink } from '@apollo/client';
import { SetContextLink } from '@apollo/client/link/context';
import { concatMap, from, of, tap } from 'rxjs';

import { createFailFastTimeout } from '../base/createFailFastTimeout';
import { isSessionError } from '../data/errors/serverErrors';
import { clock } from '../platform/clock';
import { AuthenticationModule } from './authenticationModule';
import { session } from './session';

const failFast = createFailFastTimeout("The shell's session");

async function nativeSessionToken() {
  try {
    return await failFast(AuthenticationModule.getSessionToken());
  } catch {
    return null;
  }
}

const sessionHeaders = new SetContextLink(async ({ headers }) => {
  const token = await session.getRequestToken();
  const nativeToken = await nativeSessionToken();
  return {
    headers: {
      ...headers,
      ...(nativeToken && { 'x-korvel-authorization': `Bearer ${nativeToken}` }),
      ...(token && { token }),
    },
  };
});

const isAnsweredWithSessionError = ({ errors = [] }: ApolloLink.Result) =>
  errors.some(isSessionError);

const tokenOf = (operation: ApolloLink.Operation): string | null =>
  operation.getContext().headers?.token ?? null;

/** Whether the operation needs a login. All these operations have a required `customerId`. */
const requiresLogin = ({ query }: ApolloLink.Operation) =>
  query.definitions.some(
    (definition) =>
      definition.kind === 'OperationDefinition' &&
      definition.variableDefinitions?.some(
        ({ variable, type }) => variable.name.value === 'customerId' && type.kind === 'NonNullType',
      ),
  );

/** Tells the session whether the server has accepted the token of a request. */
const sessionWatcher = new ApolloLink((operation, forward) => {
  const sentAt = clock.now();
  return forward(operation).pipe(
    tap((result) => {
      const request = operation.operationName ?? '';
      const token = tokenOf(operation);
      if (isAnsweredWithSessionError(result)) {
        session.requestRefused({ request, token, sentAt });
      } else if (!result.errors?.length) {
        session.requestAccepted({ request, token, requiresLogin: requiresLogin(operation) });
      }
    }),
  );
});

/**
 * Repeats a screen's query once if it was refused because the session had expired. For all other requests,
 * the caller gets the error and decides.
 */
const sessionRepeater = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    concatMap((result) => {
      if (!operation.getContext().isScreenQuery || !isAnsweredWithSessionError(result))
        return of(result);
      return from(session.waitForNewToken(tokenOf(operation))).pipe(
        concatMap((isReplaced) => (isReplaced ? forward(operation) : of(result))),
      );
    }),
  ),
);

export const authorizationLink = ApolloLink.from([sessionRepeater, sessionHeaders, sessionWatcher]);
