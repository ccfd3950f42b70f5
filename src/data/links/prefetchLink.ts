import { ApolloLink } from '@apollo/client';
import { finalize, type Observable, ReplaySubject } from 'rxjs';

/** Milliseconds that an answer waits for its screen, which a busy phone may take long to draw. */
const MAX_AGE = 2000;

/**
 * Hands what was asked ahead to the first screen that asks the same, once: the answer, or the failure, or the
 * request while it is under way. A change makes earlier answers worthless.
 */
export const createPrefetchLink = () => {
  const waiting = new Map<string, Observable<ApolloLink.Result>>();
  return new ApolloLink((operation, forward) => {
    const { isPrefetch, isScreenQuery } = operation.getContext();
    const key = JSON.stringify([operation.operationName, operation.variables]);
    if (operation.operationType === 'mutation') waiting.clear();
    if (isPrefetch) {
      const answer = new ReplaySubject<ApolloLink.Result>(1);
      const forget = () => {
        if (waiting.get(key) === answer) waiting.delete(key);
      };
      waiting.set(key, answer);
      forward(operation)
        .pipe(finalize(() => setTimeout(forget, MAX_AGE)))
        .subscribe(answer);
      return answer;
    }
    const answer = isScreenQuery && waiting.get(key);
    if (!answer) return forward(operation);
    waiting.delete(key);
    return answer;
  });
};
