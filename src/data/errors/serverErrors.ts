import { CombinedGraphQLErrors } from '@apollo/client';
import { GraphQLError } from 'graphql';

import { isRecord } from '../../base/logs/unknownRecord';

type ErrorDetails = {
  /** Names the failure, see `EErrorTypes`. Only the commerce API sends it. */
  errorType?: string;
  errorInfo?: Record<string, unknown>;
  errorMessage?: string;
  remoteStatusCode?: number;
};

/** A GraphQL error, as either server sends it. */
export type ServerError = ErrorDetails & {
  message?: string;
  path?: readonly (string | number)[];
  data?: Record<string, unknown>;
};

/** An error that the app creates itself, in the form of a server's error. */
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

/** Thrown if the app itself rejects an operation, in the form of a server's refusal. */
export class AppSyncErrorWithTypeAndInfo extends CombinedGraphQLErrors {
  readonly graphQLErrors: readonly GraphQLErrorWithTypeAndInfo[];

  constructor({ graphQLErrors }: { graphQLErrors: readonly GraphQLErrorWithTypeAndInfo[] }) {
    super({}, graphQLErrors);
    // Restores the prototype, because Apollo's base class sets its own.
    Object.setPrototypeOf(this, AppSyncErrorWithTypeAndInfo.prototype);
    this.graphQLErrors = graphQLErrors;
  }
}

/**
 * The GraphQL errors of a failed operation. Empty if it failed for another reason, such as a lost connection.
 */
export function serverErrorsOf(failure: unknown): readonly ServerError[] {
  return CombinedGraphQLErrors.is(failure) ? failure.errors.map(toServerError) : [];
}

export function toServerError(error: object): ServerError {
  const { path, ...fields }: Record<string, unknown> = { ...error };
  return {
    // The spread above leaves out the message of an `Error` object.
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

const record = (value: unknown) => (isRecord(value) ? value : undefined);

/** The commerce API's messages for an invalid session. They must match exactly. */
const SESSION_LOSS_MESSAGES = [
  'Session not found',
  'Invalid access token in header',
  'Forbidden request',
] as const;

export const isSessionError = ({ message }: { message?: string }): boolean =>
  SESSION_LOSS_MESSAGES.some((loss) => loss === message);

/** Whether a request has failed because the session is invalid. */
export const failedWithSessionError = (failure: unknown): boolean =>
  serverErrorsOf(failure).some(isSessionError);
