import { GraphQLError } from 'graphql';

type ErrorInfo = {
  /** Written for the customer. */
  userMessage?: string;
  publicErrorCode?: string;
  /** The sizes that the refusal is about. */
  skus?: string[];
};

/** An error as the commerce API sends it: the app decides by its type. */
export const refusal = (errorType: string, message: string, errorInfo?: ErrorInfo) =>
  new GraphQLError(message, { extensions: { errorType, errorMessage: message, errorInfo } });

type SentError = { extensions?: Record<string, unknown> };

/** GraphQL keeps what it doesn't know under "extensions"; this API has it beside the message as well. */
export const flattenErrorExtensions = <Sent extends SentError>(error: Sent) => ({
  ...error.extensions,
  ...error,
});
