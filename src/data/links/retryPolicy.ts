/** The maximum number of attempts, including the first one. */
export enum RetryLinkMaxAttempts {
  AG_APKORVEL = 2,
  AG_HALCYRA = 3,
}

/** In milliseconds. With `jitter`, each delay before a retry is shortened at random. */
export const retryDelay = { initial: 300, max: 1000, jitter: true };

/** The HTTP status of a failed request. Undefined if the server didn't answer. */
export function httpStatusOf(failure: object): number | undefined {
  return 'statusCode' in failure && typeof failure.statusCode === 'number'
    ? failure.statusCode
    : undefined;
}
