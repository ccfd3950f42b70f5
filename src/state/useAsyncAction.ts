import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState, useSyncExternalStore } from 'react';

import { logFailure } from '../base/logs/logFailure';
import { useStableFunction } from '../base/useStableFunction';
import { isNetworkError } from '../data/errors/networkError';
import { useNotification } from '../ui/toasts/notifications';
import { captureInitiator, onCustomerChange, type Initiator } from './initiator';

type AsyncAction<Args extends unknown[], Answer> = {
  /** Names what the screen shows, where that may soon be another thing: each has a change of its own. */
  subject?: string;
  /**
   * Asks the shop and takes in what it holds then: that counts wherever the customer is by now. Nothing
   * else does, so whatever moves, chooses, closes, logs in or reports belongs below.
   */
  send: (...args: Args) => Promise<Answer>;
  /** Moves, chooses, closes or reports: only for who asked, and only while that screen is in front. */
  onDone?: (answer: Answer, ...args: Args) => void;
  /** For what whoever has left the screen can't find out otherwise. It is told over all screens, too. */
  onDoneAway?: (answer: Answer, ...args: Args) => void;
  /**
   * Says why nothing has changed, to who asked. Away from the screen (`isStillOnScreen` is false) the message belongs
   * over all screens, and names what it is about: `useFailureToast` asks for both.
   */
  onFailure?: (failure: unknown, isStillOnScreen: boolean, ...args: Args) => void;
};

/** By subject. */
type Initiators = { readonly [Subject in string]?: Initiator };

/** What the shop refuses is reported with its request. A fault of the app would be known to nobody. */
async function reportFault<Answer>(sent: Promise<Answer>): Promise<Answer> {
  try {
    return await sent;
  } catch (failure) {
    const isFault = failure instanceof TypeError && !isNetworkError(failure);
    if (isFault) logFailure('A change has failed in the app', failure);
    throw failure;
  }
}

/**
 * A change that a press asks for, one at a time: a second press is quicker than the cover over the
 * screen, and does nothing. What reports on the change before goes. An answer acts only where its customer
 * still is, and with what the screen knows by then. The next customer waits for nobody's answer.
 */
export const useAsyncAction = <Args extends unknown[], Answer>(
  newest: AsyncAction<Args, Answer>,
) => {
  const { dismissResultNotifications } = useNotification();
  const screen = useContext(NavigationContext);
  const underWay = useRef<Initiators>({});
  const [waiting, setWaiting] = useState<Initiators>({});
  const isLoading = useSyncExternalStore(
    onCustomerChange,
    () => waiting[newest.subject ?? '']?.isSameCustomer() ?? false,
  );
  const onDone = useStableFunction((answer: Answer, isStillOnScreen: boolean, args: Args) =>
    (isStillOnScreen ? newest.onDone : newest.onDoneAway)?.(answer, ...args),
  );
  const onFailure = useStableFunction((failure: unknown, isStillOnScreen: boolean, args: Args) =>
    newest.onFailure?.(failure, isStillOnScreen, ...args),
  );

  /** Resolves when the change is over, however it went. */
  const run = useStableFunction(async (...args: Args): Promise<void> => {
    const { subject = '' } = newest;
    if (underWay.current[subject]?.isSameCustomer()) return;
    const follow = (current: Initiator | undefined) => {
      underWay.current = { ...underWay.current, [subject]: current };
      setWaiting(underWay.current);
    };
    const initiator = captureInitiator(screen);
    follow(initiator);
    dismissResultNotifications();
    const send = async () => newest.send(...args);
    const end = await reportFault(send()).then(
      (answer) => () =>
        initiator.isSameCustomer() && onDone(answer, initiator.isStillOnScreen(), args),
      (failure: unknown) => () =>
        initiator.isSameCustomer() && onFailure(failure, initiator.isStillOnScreen(), args),
    );
    if (underWay.current[subject] === initiator) follow(undefined);
    end();
  });
  return { run, isLoading };
};
