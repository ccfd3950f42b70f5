import { CombinedGraphQLErrors } from '@apollo/client';
import { GraphQLError } from 'graphql';

import { isFields } from '../../base/logs/fields';

type ErrorDetails = {
  /** Names the failure, see `EErrorTypes`. Only the commerce API sends it. */
  errorType?: string;
  errorInfo?: Record<string, unknown>;
  errorMessage?: string;
  remoteStatusCode?: number;
};

/** One GraphQL error as the two servers send it. */
export type ServerError = ErrorDetails & {
  message?: string;
  path?: readonly (string | number)[];
  data?: Record<string, unknown>;
};

/** A failure that the app raises itself, in the shape of the server's. */
export class GraphQLErrorWithTypeAndInfo extends GraphQLError implements ErrorDetails {
  readonly errorType?: string;
  readonly errorInfo?: Record<string, unknown>;
  readonly errorMessage?: string;
  readonly remoteStatusCode?: number;

  constructor(message: string, details: ErrorDetails) {
    super(message);
    this.errorType = details.errorType;
    this.errorInfo = details.errorInfo;
    this.errorMessage = details.errorMessage;
    this.remoteStatusCode = details.remoteStatusCode;
  }
}

/** What an operation fails with when the app refuses it on the server's behalf. */
export class AppSyncErrorWithTypeAndInfo extends CombinedGraphQLErrors {
  readonly graphQLErrors: readonly GraphQLErrorWithTypeAndInfo[];

  constructor({ graphQLErrors }: { graphQLErrors: readonly GraphQLErrorWithTypeAndInfo[] }) {
    super({}, graphQLErrors);
    // The base class sets its own prototype on whatever it constructs.
    Object.setPrototypeOf(this, AppSyncErrorWithTypeAndInfo.prototype);
    this.graphQLErrors = graphQLErrors;
  }
}

/**
 * The GraphQL errors behind a failed operation, in the server's order; none when the failure was
 * another one, such as a lost connection.
 */
export function serverErrorsOf(failure: unknown): readonly ServerError[] {
  return CombinedGraphQLErrors.is(failure) ? failure.errors.map(toServerError) : [];
}

export function toServerError(error: object): ServerError {
  const { path, ...fields }: Record<string, unknown> = { ...error };
  return {
    // Not an entry of its own where the error is an object of the language.
    message: 'message' in error ? text(error.message) : undefined,
    path: Array.isArray(path) ? path : undefined,
    errorType: text(fields.errorType),
    errorInfo: record(fields.errorInfo),
    errorMessage: text(fields.errorMessage),
    remoteStatusCode:
      typeof fields.remoteStatusCode === 'number' ? fields.remoteStatusCode : undefined,
    data: record(fields.data),
  };
}

const text = (value: unknown) => (typeof value === 'string' ? value : undefined);

const record = (value: unknown) => (isFields(value) ? value : undefined);

/** The commerce API's messages for a session that is gone, matched exactly. */
const SESSION_LOSS_MESSAGES = [
  'Session not found',
  'Invalid access token in header',
  'Forbidden request',
] as const;

export const isSessionError = ({ message }: { message?: string }): boolean =>
  SESSION_LOSS_MESSAGES.some((loss) => loss === message);
