/*
 * Runs the storage actions by their titles and then reads the stored keys to see what changed.
 * Each test starts with a token and credentials in storage, so an action's effect shows as a
 * difference from that state. The last test also looks into the secure store itself.
 */
import { settings } from '../base/settings/settings';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { loadStoredKey, persistStoredKey } from '../base/storage/storedState';
import { failNext } from '../platform/fake.web';
import { keyValueStore } from '../platform/keyValueStore';
import { secureStore } from '../platform/secureStore';
import { createStorageActions } from './storageActions';

/**
 * The holders do nothing, because these tests check stored values only. An unknown title throws
 * with its name, so a renamed button is easy to find.
 */
const run = (title: string) => {
  const holders = { setEmail: () => {}, deletedEntireSavedFiltersObject: () => {} };
  const action = createStorageActions(holders).find((one) => one.title === title);
  if (!action) throw new Error(`No button "${title}"`);
  return action.run();
};
const token = () => loadStoredKey(ELocalStorageKey.CUSTOMER_TOKEN);
const credentials = () => loadStoredKey(ELocalStorageKey.USER_CREDENTIALS);

beforeEach(async () => {
  // Clearing comes first, so that it can't wipe the values written after it.
  await keyValueStore.clear();
  await persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, 'a good token');
  await persistStoredKey(ELocalStorageKey.USER_CREDENTIALS, {
    email: 'a@b.example',
    password: 'c',
  });
});

it('stores an expired token for the next start', async () => {
  await run('Inject expired user token');
  expect(await token()).toBe(settings.qaExpiredToken);
  expect(settings.qaExpiredToken).not.toBe('');
});

it('stores credentials without an account for the next silent login', async () => {
  await run('Inject invalid user credentials (username / password)');
  expect(await credentials()).toEqual({ email: expect.any(String), password: 'virivev' });
});

it('removes only the chosen value', async () => {
  await run('Remove user token');
  // `expect.anything()` matches any value except null and undefined, so the credentials from
  // `beforeEach` must still be there.
  expect([await token(), await credentials()]).toEqual([null, expect.anything()]);
});

it("rejects if a value can't be removed", async () => {
  // The failure must reach the caller, which shows the success message whenever `run` resolves.
  failNext('secureStore.removeItem');
  await expect(run('Remove user token')).rejects.toThrow();
});

it('clears everything that could log the customer in', async () => {
  await run('Clear local storage');
  expect([await token(), await credentials()]).toEqual([null, null]);
  expect(await secureStore.getItem(ELocalStorageKey.USER_CREDENTIALS)).toBeNull();
});
