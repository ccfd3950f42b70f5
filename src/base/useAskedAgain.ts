import { useEffect, useEffectEvent, useRef } from 'react';

import { createGrowingWaits } from './growingWaits';
import { ENativeEvent } from './nativeEventNames';
import { useNativeEvent } from './useNativeEvent';

type Question = {
  /** What the last try failed with. */
  error?: unknown;
  /** Asks once more; its promise fails when the answer did. */
  refetch: () => Promise<unknown>;
};

const createRepeater = (ask: () => Promise<unknown>) => {
  const waits = createGrowingWaits();
  let step: 'resting' | 'waiting' | 'asking' | 'ended' = 'resting';

  const go = (next: typeof step) => {
    if (step !== 'ended') step = next;
    if (step === 'waiting') waits.again(() => void askNow());
    else if (step !== 'asking') waits.stop();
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
      waits.stop();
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
export const useAskedAgain = ({ error, refetch }: Question): void => {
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
