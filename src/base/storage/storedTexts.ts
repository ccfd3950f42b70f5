import { keyValueStore } from '../../platform/keyValueStore';
import { createBackoff } from '../backoff';
import { logFailure } from '../logs/logFailure';
import { ELogsPhase } from '../logs/logNames';
import { withTimeout } from '../withTimeout';
import { isSecuredKey, securedStorage } from './securedStorage';
import { ELocalStorageKey } from './storageKeys';

/** Short, because most failures of a store last only for a moment. */
const FIRST_WAIT = 100;

/** All open reads share this time limit, so that the app opens within ten seconds even if a store hangs. */
const TIMEOUT = 7500;
const MIN_TIMEOUT = 500;

const MASKED = '~~~~~';

const PRIVATE_KEYS: readonly string[] = [
  ELocalStorageKey.CUSTOMER_TOKEN,
  ELocalStorageKey.USER_CREDENTIALS,
  ELocalStorageKey.CART_TOKEN,
  ELocalStorageKey.CUSTOMER_EMAIL,
  ELocalStorageKey.STARTED_PAYMENTS,
];

const storeOf = (key: string) => (isSecuredKey(key) ? securedStorage : keyValueStore);

/** The app keeps working when storage fails, so this warning is the only sign of it. */
export const logStorageWarning = (
  message: 'Could not read from storage' | 'Could not write to storage',
  { error, ...extra }: { key: string; value?: unknown; error: unknown },
) => logFailure(message, error, { level: 'warn', phase: ELogsPhase.LOCALE_STORAGE, extra });

/** The newest values that aren't written yet. Readers get them instead of the stored ones. */
const unwritten = new Map<string, { text: string | null }>();

type OpenRead = { answer: Promise<string | null>; since: number };

/** Reads that the stores haven't answered yet, by key. */
const openReads = new Map<string, OpenRead>();

const readUntilAnswered = async (key: string): Promise<string | null> => {
  const backoff = createBackoff(FIRST_WAIT);
  for (;;) {
    const newest = unwritten.get(key);
    if (newest) return newest.text;
    try {
      return await storeOf(key).getItem(key);
    } catch (error) {
      logStorageWarning('Could not read from storage', { key, error });
      await new Promise<void>((resolve) => backoff.retry(() => resolve()));
    }
  }
};

/** The stored text, or null. If the store fails, it is read again until it answers. */
export const readStoredText = (key: string): Promise<string | null> => {
  const open = openReads.get(key);
  if (open) return open.answer;
  const openRead = { answer: readUntilAnswered(key), since: Date.now() };
  openReads.set(key, openRead);
  void openRead.answer.then(() => {
    if (openReads.get(key) === openRead) openReads.delete(key);
  });
  return openRead.answer;
};

/** Resolves to undefined if the stores take too long. */
export const withStoreTimeout = <Answer>(answer: Promise<Answer>): Promise<Answer | undefined> => {
  const now = Date.now();
  const since = Math.min(now, ...[...openReads.values()].map((openRead) => openRead.since));
  return withTimeout(answer, Math.max(MIN_TIMEOUT, since + TIMEOUT - now));
};

/**
 * Stores a text, or removes the key if `text` is null. Resolves after the first attempt, even if that fails:
 * more attempts follow until one succeeds or a newer text is set.
 */
export const writeStoredText = async (key: string, text: string | null): Promise<void> => {
  const entry = { text };
  const isNewest = () => unwritten.get(key) === entry;
  const backoff = createBackoff(FIRST_WAIT);
  const write = async () => {
    if (!isNewest()) return;
    const store = storeOf(key);
    try {
      await (text === null ? store.removeItem(key) : store.setItem(key, text));
      if (isNewest()) unwritten.delete(key);
    } catch (error) {
      const value = PRIVATE_KEYS.includes(key) ? MASKED : text && JSON.parse(text);
      logStorageWarning('Could not write to storage', { key, value, error });
      if (isNewest()) backoff.retry(() => void write());
    }
  };
  unwritten.set(key, entry);
  // Makes later readers start a new read, because an open one may still return the old text.
  openReads.delete(key);
  await write();
};
