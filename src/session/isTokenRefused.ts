import { ELocalStorageKey } from '../base/storage/storageKeys';
import { readStoredKeyWithTimeout } from '../base/storage/storedState';
import { getClients } from '../data/clients/getClients';
import { GetCustomerDocument, GetSavedCardsDocument } from '../data/commerce/generated';
import { isSessionError, serverErrorsOf } from '../data/errors/serverErrors';

/** Only a customer may ask these. There are two, because one may be the very request that is forbidden. */
const questions = [GetCustomerDocument, GetSavedCardsDocument];

/**
 * Asks the shop for something of the customer's own, and gives whether all of it was refused. An answer is
 * noticed where all answers are, by the authorization link. A lost connection says nothing about the token.
 */
export async function isTokenRefused(): Promise<boolean> {
  const customerId = await readStoredKeyWithTimeout(ELocalStorageKey.CUSTOMER_ID);
  const { appSyncClient } = getClients();
  if (customerId === undefined || !appSyncClient) return false;
  // Without a customer there is nobody to lose the session.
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
    (answer) => answer.status === 'rejected' && serverErrorsOf(answer.reason).some(isSessionError),
  );
}
