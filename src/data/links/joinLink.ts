import { ApolloLink } from '@apollo/client';
import { finalize, type Observable, ReplaySubject } from 'rxjs';

/** Milliseconds that an answer waits for its screen, which a busy phone may take long to draw. */
const MAX_AGE = 2000;

/**
 * Hands what was asked ahead to the first screen that asks the same, once: the answer, or the failure, or the
 * request while it is under way. A change makes earlier answers worthless.
 */
export const createJoinLink = () => {
  const waiting = new Map<string, Observable<ApolloLink.Result>>();
  return new ApolloLink((operation, forward) => {
    const { isAhead, isOfScreen } = operation.getContext();
    const question = JSON.stringify([operation.operationName, operation.variables]);
    if (operation.operationType === 'mutation') waiting.clear();
    if (isAhead) {
      const answer = new ReplaySubject<ApolloLink.Result>(1);
      const forget = () => {
        if (waiting.get(question) === answer) waiting.delete(question);
      };
      waiting.set(question, answer);
      forward(operation)
        .pipe(finalize(() => setTimeout(forget, MAX_AGE)))
        .subscribe(answer);
      return answer;
    }
    const answer = isOfScreen && waiting.get(question);
    if (!answer) return forward(operation);
    waiting.delete(question);
    return answer;
  });
};
