import { useEffect, useEffectEvent, useRef } from 'react';

import { createBackoff } from './backoff';
import { ENativeEvent } from './nativeEventNames';
import { useNativeEvent } from './useNativeEvent';

type Query = {
  error?: unknown;
  /** Rejects if the query fails again. */
  refetch: () => Promise<unknown>;
};

const createRepeater = (ask: () => Promise<unknown>) => {
  const backoff = createBackoff();
  let step: 'resting' | 'waiting' | 'asking' | 'ended' = 'resting';

  const go = (next: typeof step) => {
    if (step !== 'ended') step = next;
    if (step === 'waiting') backoff.retry(() => void askNow());
    else if (step !== 'asking') backoff.reset();
  };
  const askNow = async () => {
    go('asking');
    await ask().then(
      () => go('resting'),
      () => go('waiting'),
    );
  };

  return {
    /** Ignores changes during a refetch: Apollo may clear `error` before the refetch has succeeded. */
    follow(hasFailed: boolean) {
      if (hasFailed && step === 'resting') go('waiting');
      if (!hasFailed && step === 'waiting') go('resting');
    },
    hurry() {
      if (step !== 'waiting') return;
      backoff.reset();
      void askNow();
    },
    end: () => go('ended'),
  };
};

/**
 * Retries a failed query after longer and longer pauses. A pause ends early if the connection returns, the
 * app comes to the front or the session is renewed. For data that the whole app needs, such as the bag.
 */
export const useAutoRetry = ({ error, refetch }: Query): void => {
  const hasFailed = Boolean(error);
  const ask = useEffectEvent(refetch);
  const repeater = useRef<ReturnType<typeof createRepeater>>(undefined);

  useEffect(() => {
    const current = createRepeater(() => ask());
    repeater.current = current;
    return current.end;
  }, []);
  useEffect(() => repeater.current?.follow(hasFailed), [hasFailed]);
  useNativeEvent(ENativeEvent.SESSION_RENEW, () => repeater.current?.hurry());
};
