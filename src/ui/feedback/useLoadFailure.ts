import { useState } from 'react';

import { useAutoRetry } from '../../base/useAutoRetry';

type Request = {
  loading: boolean;
  error?: unknown;
  refetch: () => Promise<unknown>;
};

const NO_ANSWER = new Error('The answer lacks what was asked for');

/**
 * For a view that one request fills: why it can't, until there is an answer or the customer tries again.
 * What is asked again by itself meanwhile changes nothing in sight. Without a question, nothing is missing.
 */
export const useLoadFailure = ({ loading, error, refetch }: Request, isMissing: boolean) => {
  useAutoRetry({ error, refetch });
  const [failure, setFailure] = useState<unknown>();
  /** The request says only a moment after the press that it is under way. */
  const [isRetrying, setIsRetrying] = useState(false);
  const isUnderWay = loading || isRetrying;
  const kept = isRetrying ? undefined : failure;
  const latest = isUnderWay ? kept : (error ?? (isMissing ? NO_ANSWER : undefined));
  if (latest !== failure) setFailure(latest);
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
