import { useEffect, useEffectEvent, useRef } from 'react';

import { createBackoff } from './backoff';
import { ENativeEvent } from './nativeEventNames';
import { useNativeEvent } from './useNativeEvent';

type Query = {
  /** What the last try failed with. */
  error?: unknown;
  /** Asks once more; its promise fails when the answer did. */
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
    /** While it is asked, the failure may be gone for a moment: only the answer decides. */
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
 * The rule for what the whole app leans on, such as the sale dates or the bag: a failed try, the
 * first or a later one, is repeated after growing waits, and at once when the connection returns, the
 * app comes to the front or the session was renewed. Takes what an operation's hook gives.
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
