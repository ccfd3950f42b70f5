import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';

import { useStableFunction } from '../base/useStableFunction';
import { useNotification } from '../ui/toasts/notifications';
import { noteAsker } from './asker';

type Change<Wish extends unknown[], Answer> = {
  /** Asks the shop and takes in what it holds then: that counts wherever the customer is by now. */
  send: (...wish: Wish) => Promise<Answer>;
  /** Moves, chooses, closes or reports: only for who asked, and only while that screen is in front. */
  onDone?: (answer: Answer, ...wish: Wish) => void;
  /**
   * Says why nothing has changed, to who asked. Away from the screen (`isHere` is false) the message belongs
   * over all screens, and names what it is about.
   */
  onFailure?: (failure: unknown, isHere: boolean, ...wish: Wish) => void;
};

/**
 * A change that a press asks for, one at a time: a second press is quicker than the cover over the
 * screen, and does nothing. What reports on the change before goes. An answer acts only where its customer
 * still is, and with what the screen knows by then.
 */
export const useChange = <Wish extends unknown[], Answer>(newest: Change<Wish, Answer>) => {
  const { withdrawReports } = useNotification();
  const screen = useContext(NavigationContext);
  const [isLoading, setIsLoading] = useState(false);
  const isUnderWay = useRef(false);
  const onDone = useStableFunction((answer: Answer, wish: Wish) =>
    newest.onDone?.(answer, ...wish),
  );
  const onFailure = useStableFunction((failure: unknown, isHere: boolean, wish: Wish) =>
    newest.onFailure?.(failure, isHere, ...wish),
  );

  const change = useStableFunction(async (...wish: Wish): Promise<void> => {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setIsLoading(true);
    withdrawReports();
    const asker = noteAsker(screen);
    const end = await newest.send(...wish).then(
      (answer) => () => asker.isHere() && onDone(answer, wish),
      (failure: unknown) => () => asker.isCustomer() && onFailure(failure, asker.isHere(), wish),
    );
    isUnderWay.current = false;
    setIsLoading(false);
    end();
  });
  return { change, isLoading };
};
