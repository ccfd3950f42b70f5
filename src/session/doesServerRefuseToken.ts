import { ELocalStorageKey } from '../base/storage/storageKeys';
import { readStoredKeyWithTimeout } from '../base/storage/storedState';
import { getClients } from '../data/clients/getClients';
import { GetCustomerDocument, GetSavedCardsDocument } from '../data/commerce/generated';
import { failedWithSessionError } from '../data/errors/serverErrors';

/** Queries that need a login. Two, because the server may refuse one of them for another reason. */
const questions = [GetCustomerDocument, GetSavedCardsDocument];

/** Whether the server refuses both queries. A lost connection doesn't count as a refusal. */
export async function doesServerRefuseToken(): Promise<boolean> {
  const customerId = await readStoredKeyWithTimeout(ELocalStorageKey.CUSTOMER_ID);
  const { appSyncClient } = getClients();
  if (customerId === undefined || !appSyncClient) return false;
  // Without a customer, there is no session to keep.
  if (!customerId) return true;
  const answers = await Promise.allSettled(
    questions.map((query) =>
      appSyncClient.query({
        query,
        variables: { customerId },
        fetchPolicy: 'no-cache',
        context: { queryDeduplication: false },
      }),
    ),
  );
  return answers.every(
    (answer) => answer.status === 'rejected' && failedWithSessionError(answer.reason),
  );
}
