import { GraphQLError } from 'graphql';

type ErrorInfo = {
  userMessage?: string;
  publicErrorCode?: string;
  /** The sizes that caused the refusal. */
  skus?: string[];
};

/** An error of the commerce API. The app decides by `errorType` what to do. */
export const refusal = (errorType: string, message: string, errorInfo?: ErrorInfo) =>
  new GraphQLError(message, { extensions: { errorType, errorMessage: message, errorInfo } });

type SentError = { extensions?: Record<string, unknown> };

/** GraphQL puts additional fields of an error under `extensions`. This API has them beside `message`, too. */
export const flattenErrorExtensions = <Sent extends SentError>(error: Sent) => ({
  ...error.extensions,
  ...error,
});
