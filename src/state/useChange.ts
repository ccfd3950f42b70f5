import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState, useSyncExternalStore } from 'react';

import { logFailure } from '../base/logs/logFailure';
import { useStableFunction } from '../base/useStableFunction';
import { isLostConnection } from '../data/errors/lostConnection';
import { useNotification } from '../ui/toasts/notifications';
import { noteAsker, onCustomerEnd, type Asker } from './asker';

type Change<Wish extends unknown[], Answer> = {
  /** Names what the screen shows, where that may soon be another thing: each has a change of its own. */
  subject?: string;
  /**
   * Asks the shop and takes in what it holds then: that counts wherever the customer is by now. Nothing
   * else does, so whatever moves, chooses, closes, logs in or reports belongs below.
   */
  send: (...wish: Wish) => Promise<Answer>;
  /** Moves, chooses, closes or reports: only for who asked, and only while that screen is in front. */
  onDone?: (answer: Answer, ...wish: Wish) => void;
  /** For what whoever has left the screen can't find out otherwise. It is told over all screens, too. */
  onDoneAway?: (answer: Answer, ...wish: Wish) => void;
  /**
   * Says why nothing has changed, to who asked. Away from the screen (`isHere` is false) the message belongs
   * over all screens, and names what it is about: `useFailureToast` asks for both.
   */
  onFailure?: (failure: unknown, isHere: boolean, ...wish: Wish) => void;
};

/** By subject. */
type Askers = { readonly [Subject in string]?: Asker };

/** What the shop refuses is reported with its request. A fault of the app would be known to nobody. */
async function reportFault<Answer>(sent: Promise<Answer>): Promise<Answer> {
  try {
    return await sent;
  } catch (failure) {
    const isFault = failure instanceof TypeError && !isLostConnection(failure);
    if (isFault) logFailure('A change has failed in the app', failure);
    throw failure;
  }
}

/**
 * A change that a press asks for, one at a time: a second press is quicker than the cover over the
 * screen, and does nothing. What reports on the change before goes. An answer acts only where its customer
 * still is, and with what the screen knows by then. The next customer waits for nobody's answer.
 */
export const useChange = <Wish extends unknown[], Answer>(newest: Change<Wish, Answer>) => {
  const { withdrawReports } = useNotification();
  const screen = useContext(NavigationContext);
  const underWay = useRef<Askers>({});
  const [waiting, setWaiting] = useState<Askers>({});
  const isLoading = useSyncExternalStore(
    onCustomerEnd,
    () => waiting[newest.subject ?? '']?.isCustomer() ?? false,
  );
  const onDone = useStableFunction((answer: Answer, isHere: boolean, wish: Wish) =>
    (isHere ? newest.onDone : newest.onDoneAway)?.(answer, ...wish),
  );
  const onFailure = useStableFunction((failure: unknown, isHere: boolean, wish: Wish) =>
    newest.onFailure?.(failure, isHere, ...wish),
  );

  /** Resolves when the change is over, however it went. */
  const change = useStableFunction(async (...wish: Wish): Promise<void> => {
    const { subject = '' } = newest;
    if (underWay.current[subject]?.isCustomer()) return;
    const follow = (current: Asker | undefined) => {
      underWay.current = { ...underWay.current, [subject]: current };
      setWaiting(underWay.current);
    };
    const asker = noteAsker(screen);
    follow(asker);
    withdrawReports();
    const send = async () => newest.send(...wish);
    const end = await reportFault(send()).then(
      (answer) => () => asker.isCustomer() && onDone(answer, asker.isHere(), wish),
      (failure: unknown) => () => asker.isCustomer() && onFailure(failure, asker.isHere(), wish),
    );
    if (underWay.current[subject] === asker) follow(undefined);
    end();
  });
  return { change, isLoading };
};
