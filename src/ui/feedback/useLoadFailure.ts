import { useState } from 'react';

import { useAutoRetry } from '../../base/useAutoRetry';

type Request = {
  loading: boolean;
  error?: unknown;
  refetch: () => Promise<unknown>;
};

const NO_ANSWER = new Error('The answer lacks what was asked for');

/**
 * The loading state and the failure of a component that shows one query's data. A failure stays until there
 * is data or the customer presses "Retry". While the query is skipped, `isMissing` must be false.
 * If `subject` changes, the query is about something else, and the earlier failure is dropped.
 */
export const useLoadFailure = (
  { loading, error, refetch }: Request,
  isMissing: boolean,
  subject = '',
) => {
  useAutoRetry({ error, refetch });
  const [last, setLast] = useState<{ subject: string; failure?: unknown }>({ subject });
  const failure = last.subject === subject ? last.failure : undefined;
  /** Set at the press, because `loading` becomes true only a moment later. */
  const [isRetrying, setIsRetrying] = useState(false);
  const isUnderWay = loading || isRetrying;
  const kept = isRetrying ? undefined : failure;
  const latest = isUnderWay ? kept : (error ?? (isMissing ? NO_ANSWER : undefined));
  if (latest !== last.failure || subject !== last.subject) setLast({ subject, failure: latest });
  return {
    failure: isMissing ? latest : undefined,
    isLoading: isUnderWay && !latest,
    retry() {
      setIsRetrying(true);
      void refetch()
        .catch(() => {})
        .finally(() => setIsRetrying(false));
    },
  };
};
