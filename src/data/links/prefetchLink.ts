import { ApolloLink } from '@apollo/client';
import { finalize, type Observable, ReplaySubject } from 'rxjs';

/** Milliseconds for which a prefetched answer is kept. A busy phone may take long to render the screen. */
const MAX_AGE = 2000;

/**
 * Gives a prefetched result or error to the first matching query of a screen. A mutation discards all
 * prefetched results.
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
