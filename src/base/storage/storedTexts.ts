import { keyValueStore } from '../../platform/keyValueStore';
import { createBackoff } from '../backoff';
import { withTimeout } from '../withTimeout';
import { logFailure } from '../logs/logFailure';
import { ELogsPhase } from '../logs/logNames';
import { ELocalStorageKey } from './storageKeys';
import { isSecuredKey, securedStorage } from './securedStorage';

/** Most failures of a store last for a moment. */
const FIRST_WAIT = 100;

/**
 * The app opens within ten seconds, whatever the stores do. What is asked for one after the other
 * shares this time; each value that comes later has a moment of its own.
 */
const TIMEOUT = 7500;
const MOMENT = 500;

const MASKED = '~~~~~';

const PRIVATE_KEYS: readonly string[] = [
  ELocalStorageKey.CUSTOMER_TOKEN,
  ELocalStorageKey.USER_CREDENTIALS,
  ELocalStorageKey.CART_TOKEN,
  ELocalStorageKey.CUSTOMER_EMAIL,
  ELocalStorageKey.STARTED_PAYMENTS,
];

const storeOf = (key: string) => (isSecuredKey(key) ? securedStorage : keyValueStore);

/** Nobody else reports what goes wrong with a store: it stops no feature. */
export const warnOfStorage = (
  message: 'Could not read from storage' | 'Could not write to storage',
  { error, ...extra }: { key: string; value?: unknown; error: unknown },
) => logFailure(message, error, { level: 'warn', phase: ELogsPhase.LOCALE_STORAGE, extra });

/** The newest value of each key that its store hasn't taken yet. It counts, not what the store holds. */
const unwritten = new Map<string, { text: string | null }>();

type Question = { answer: Promise<string | null>; since: number };

/** What the stores haven't answered yet. */
const questions = new Map<string, Question>();

const askUntilAnswered = async (key: string): Promise<string | null> => {
  const backoff = createBackoff(FIRST_WAIT);
  for (;;) {
    const newest = unwritten.get(key);
    if (newest) return newest.text;
    try {
      return await storeOf(key).getItem(key);
    } catch (error) {
      warnOfStorage('Could not read from storage', { key, error });
      await new Promise<void>((resolve) => backoff.retry(resolve));
    }
  }
};

/** What a key holds, null for nothing. A store that fails is asked again until it answers. */
export const readText = (key: string): Promise<string | null> => {
  const open = questions.get(key);
  if (open) return open.answer;
  const question = { answer: askUntilAnswered(key), since: Date.now() };
  questions.set(key, question);
  void question.answer.then(() => {
    if (questions.get(key) === question) questions.delete(key);
  });
  return question.answer;
};

/** An answer of the stores; undefined when the app has waited long enough for it. */
export const withStoreTimeout = <Answer>(answer: Promise<Answer>): Promise<Answer | undefined> => {
  const now = Date.now();
  const since = Math.min(now, ...[...questions.values()].map((question) => question.since));
  return withTimeout(answer, Math.max(MOMENT, since + TIMEOUT - now));
};

/**
 * Writes a text, or removes the key for null, and repeats it until the store has taken it or a newer
 * value counts. Ends with the first try; never fails.
 */
export const writeText = async (key: string, text: string | null): Promise<void> => {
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
      warnOfStorage('Could not write to storage', { key, value, error });
      if (isNewest()) backoff.retry(() => void write());
    }
  };
  unwritten.set(key, entry);
  // Whoever asks from now on must not get the answer of a moment ago.
  questions.delete(key);
  await write();
};
