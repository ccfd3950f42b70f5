import { createBackoff } from '../../base/backoff';
import { getClients } from '../../data/clients/getClients';
import { GetMaintenanceStatusDocument } from '../../data/commerce/generated';
import { isNetworkError } from '../../data/errors/networkError';
import { failedWithSessionError } from '../../data/errors/serverErrors';
import { httpStatusOf } from '../../data/links/retryPolicy';
import { session } from '../../session/session';
import { captureInitiator } from '../../state/initiator';

/** During an outage, only the gateway answers, with a status such as 502 or 503. */
const isAnswer = (failure: unknown) =>
  !isNetworkError(failure) &&
  !(typeof failure === 'object' && failure !== null && (httpStatusOf(failure) ?? 0) >= 500);

/**
 * Repeats a small query until the server answers it, and returns whether it has. `ask` must not read from the
 * cache. A refusal counts as an answer.
 */
export const reachServer = (ask: () => Promise<unknown>, attempts: number): Promise<boolean> =>
  new Promise((resolve) => {
    const { isSameCustomer } = captureInitiator();
    const backoff = createBackoff();
    const end = (isReached: boolean) => {
      backoff.reset();
      resolve(isReached);
    };
    let left = attempts;
    const attempt = () => {
      if (left === 0 || !isSameCustomer()) return end(false);
      left -= 1;
      // Doesn't wait for this attempt to fail: in a dead connection, that may take long.
      backoff.retry(attempt);
      const token = session.currentToken();
      ask().then(
        () => end(true),
        async (failure: unknown) => {
          // The next request needs the new session.
          if (failedWithSessionError(failure)) await session.waitForNewToken(token);
          if (isAnswer(failure)) end(true);
        },
      );
    };
    attempt();
  });

/** A small query for `reachServer`. */
export const pingServer = async () =>
  getClients().appSyncClient?.query({
    query: GetMaintenanceStatusDocument,
    fetchPolicy: 'no-cache',
    context: { queryDeduplication: false },
  });
