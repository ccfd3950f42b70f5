import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState, useSyncExternalStore } from 'react';

import { logFailure } from '../base/logs/logFailure';
import { useStableFunction } from '../base/useStableFunction';
import { isNetworkError } from '../data/errors/networkError';
import { useNotification } from '../ui/toasts/notifications';
import { captureInitiator, onCustomerChange, type Initiator } from './initiator';

type AsyncAction<Args extends unknown[], Answer> = {
  /**
   * The subject of the request, such as a product. Requests for different subjects can run at the same time.
   */
  subject?: string;
  /**
   * Sends the request and stores its result, even if the customer leaves the screen. Navigation and messages
   * belong in the callbacks below.
   */
  send: (...args: Args) => Promise<Answer>;
  /**
   * Called only if the same customer is still on the same screen. May navigate, select, close or show a
   * message.
   */
  onDone?: (answer: Answer, ...args: Args) => void;
  /**
   * Called instead of `onDone` when the customer has left the screen. Report the result in a global toast.
   */
  onDoneAway?: (answer: Answer, ...args: Args) => void;
  /**
   * Shows why the request failed. If `isStillOnScreen` is false, the message must be global and name its
   * subject: see `useFailureToast`.
   */
  onFailure?: (failure: unknown, isStillOnScreen: boolean, ...args: Args) => void;
};

/** For each subject, the customer and the screen that sent the running request. */
type Initiators = { readonly [Subject in string]?: Initiator };

/** Logs errors in the app's own code. Refusals by the server are already logged with their request. */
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
 * Runs one request for each subject at a time, and ignores further presses. After a logout, the callbacks
 * aren't called.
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

  /** Resolves when the request has ended, even if it has failed. */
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
