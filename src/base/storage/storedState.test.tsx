import { act, renderHook, waitFor } from '@testing-library/react-native';

import { answerNext, failing, failNext, forgetNextAnswers } from '../../platform/fake.web';
import { keyValueStore } from '../../platform/keyValueStore';
import { record } from '../../platform/record';
import { secureStore } from '../../platform/secureStore';
import { switches } from '../../platform/switches.web';
import { ELocalStorageKey, type SavedFiltersKey } from './storageKeys';
import { loadStoredKey, persistStoredKey, useStoredState } from './storedState';
import type { StoredKey, StoredValue } from './storedValues';

const { COUNTRY, PRODUCTS_VIEWED, CUSTOMER_TOKEN, USER_CREDENTIALS } = ELocalStorageKey;

const logs = () => record.of('monitoring.log').map(([level, message]) => [level, message]);
const settled = () => act(async () => {});

/** The store answers only when the returned function is called. */
const heldBack = (operation: string) => {
  let answer = (_text: string | null) => {};
  answerNext(operation, new Promise<string | null>((resolve) => (answer = resolve)));
  return (text: string | null) => act(async () => answer(text));
};

beforeEach(async () => {
  await Promise.all([
    keyValueStore.clear(),
    secureStore.removeItem(CUSTOMER_TOKEN),
    secureStore.removeItem(USER_CREDENTIALS),
  ]);
  record.clear();
});

describe('one stored value', () => {
  test.each<[StoredKey, StoredValue<StoredKey>]>([
    [ELocalStorageKey.APP_FIRST_TIME_OPEN, false],
    [ELocalStorageKey.CUSTOMER_ID, 0],
    [ELocalStorageKey.CART_TOKEN, ''],
    [PRODUCTS_VIEWED, []],
    [USER_CREDENTIALS, { email: 'a@korvel.example', password: '"' }],
  ])('%s is stored and read as %j', async (key, value) => {
    await persistStoredKey(key, value);
    expect(await loadStoredKey(key)).toEqual(value);
    await persistStoredKey(key, null);
    expect(await loadStoredKey(key)).toBeNull();
  });

  test.each<[StoredKey, string]>([
    [COUNTRY, 'not JSON'],
    [COUNTRY, '{"of": "another kind"}'],
    [PRODUCTS_VIEWED, '[4711, "4712"]'],
    [ELocalStorageKey.RECENT_SEARCH, '[{"label": "coat", "gender": "women"}]'],
  ])('%s: the invalid text %s is read as null, with one warning', async (key, text) => {
    await keyValueStore.setItem(key, text);
    expect(await loadStoredKey(key)).toBeNull();
    expect(logs()).toEqual([['warn', 'Could not read from storage']]);
  });

  test('after a failed write, the value is written again, and no log contains a secret', async () => {
    const secured = [CUSTOMER_TOKEN, 'secret-token'] as const;
    const open = [
      [ELocalStorageKey.CART_TOKEN, 'secret-cart'],
      [ELocalStorageKey.CUSTOMER_EMAIL, 'secret@korvel.example'],
      [COUNTRY, 'jp'],
    ] as const;
    failing('keyValueStore.setItem');
    failNext('secureStore.setItem');
    for (const [key, value] of [...open, secured]) {
      await persistStoredKey(key, value);
      // Readers get the newest value, even if the store doesn't have it yet.
      expect(await loadStoredKey(key)).toBe(value);
    }
    expect(logs().length).toBeGreaterThanOrEqual(4);
    expect(JSON.stringify(record.all())).toContain('"jp"');
    expect(JSON.stringify(record.of('monitoring.log'))).not.toContain('secret');

    failing('keyValueStore.setItem', false);
    await waitFor(async () => {
      const texts = open.map(([key]) => keyValueStore.getItem(key));
      expect(await Promise.all(texts)).toEqual(open.map(([, value]) => JSON.stringify(value)));
      expect(await secureStore.getItem(CUSTOMER_TOKEN)).toBe('"secret-token"');
    });
  });

  test('after several failed writes, only the last value is written again', async () => {
    await persistStoredKey(COUNTRY, 'ca');
    failNext('keyValueStore.setItem');
    failNext('keyValueStore.setItem');
    failNext('keyValueStore.removeItem');
    void persistStoredKey(COUNTRY, 'jp');
    void persistStoredKey(COUNTRY, null);
    await persistStoredKey(COUNTRY, 'fr');
    await waitFor(async () => expect(await keyValueStore.getItem(COUNTRY)).toBe('"fr"'));
    await new Promise((resolve) => setTimeout(resolve, 300));
    expect(await keyValueStore.getItem(COUNTRY)).toBe('"fr"');
  });
});

describe('a stored value in a component', () => {
  test('is the default until the store has answered, and also if nothing is stored', async () => {
    const { result } = renderHook(() => useStoredState(COUNTRY, 'us'));
    expect(result.current).toEqual(['us', expect.any(Function), false]);
    await settled();
    expect(result.current).toEqual(['us', expect.any(Function), true]);
  });

  test('is written when it changes and removed by null', async () => {
    await persistStoredKey(COUNTRY, 'jp');
    const { result } = renderHook(() => useStoredState(COUNTRY));
    await waitFor(() => expect(result.current[0]).toBe('jp'));
    const [, setCountry] = result.current;

    failNext('keyValueStore.setItem', new Error('No write expected'));
    await act(async () => setCountry('jp'));
    expect(logs()).toEqual([]);
    forgetNextAnswers();

    await act(async () => {
      setCountry('fr');
      setCountry((country) => `${country}!`);
    });
    expect(result.current[0]).toBe('fr!');
    expect(result.current[1]).toBe(setCountry);
    expect(await loadStoredKey(COUNTRY)).toBe('fr!');

    await act(async () => setCountry(null));
    expect(result.current[0]).toBeNull();
    expect(await keyValueStore.getItem(COUNTRY)).toBeNull();
  });

  test('if it is set before the first read has ended, it is written at once and kept', async () => {
    const answer = heldBack('keyValueStore.getItem');
    const { result } = renderHook(() => useStoredState(COUNTRY));
    await act(async () => result.current[1]('fr'));
    expect(result.current).toEqual(['fr', expect.any(Function), true]);
    expect(await loadStoredKey(COUNTRY)).toBe('fr');
    await answer('"jp"');
    expect(result.current[0]).toBe('fr');
  });

  test('if an updater is set before the first read has ended, it gets the stored value', async () => {
    const answer = heldBack('keyValueStore.getItem');
    const { result } = renderHook(() => useStoredState(PRODUCTS_VIEWED));
    const [, setViewed] = result.current;
    await act(async () => {
      setViewed((viewed) => [...(viewed ?? []), 3]);
      setViewed((viewed) => [...(viewed ?? []), 4]);
    });
    expect(result.current[2]).toBe(false);
    await answer('[1,2]');
    expect(result.current[0]).toEqual([1, 2, 3, 4]);
    expect(await loadStoredKey(PRODUCTS_VIEWED)).toEqual([1, 2, 3, 4]);
  });

  test('after a change of the key, it keeps the old value until the new one is read, and ignores late answers', async () => {
    const answerFirst = heldBack('keyValueStore.getItem');
    const { result, rerender } = renderHook(
      ({ key }: { key: SavedFiltersKey }) => useStoredState(key),
      { initialProps: { key: 'savedFilters/0' } },
    );
    const answerSecond = heldBack('keyValueStore.getItem');
    rerender({ key: 'savedFilters/7' });
    await answerSecond('{"men":["of 7"]}');
    await answerFirst('{"men":["of 0"]}');
    expect(result.current[0]).toEqual({ men: ['of 7'] });

    const answerThird = heldBack('keyValueStore.getItem');
    rerender({ key: 'savedFilters/8' });
    expect(result.current[0]).toEqual({ men: ['of 7'] });
    await answerThird(null);
    expect(result.current[0]).toBeNull();
  });
});

describe('a store that fails and then answers', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => {
    switches.reset();
    jest.useRealTimers();
  });

  type Case = {
    name: string;
    stored: string | null;
    /** Seconds until the store can be read again. */
    outage: number;
    /** Passed to the setter after ten seconds. */
    next?: Parameters<ReturnType<typeof useStoredState<typeof COUNTRY>>[1]>[0];
    /** The value on the screen: after ten seconds, and after the store has answered. */
    shown: [meanwhile: string | null, afterwards: string | null];
    /** The stored value at the end. */
    holds: string | null;
  };

  test.each<Case>([
    { name: 'a short outage', stored: 'jp', outage: 3, shown: ['jp', 'jp'], holds: 'jp' },
    { name: 'a long outage', stored: 'jp', outage: 300, shown: ['default', 'jp'], holds: 'jp' },
    {
      name: 'a long outage, with nothing stored',
      stored: null,
      outage: 300,
      shown: ['default', 'default'],
      holds: null,
    },
    {
      name: 'a value that is set during the outage',
      stored: 'jp',
      outage: 300,
      next: 'fr',
      shown: ['fr', 'fr'],
      holds: 'fr',
    },
    {
      name: 'the default value, set during the outage',
      stored: 'jp',
      outage: 300,
      next: 'default',
      shown: ['default', 'default'],
      holds: 'default',
    },
    {
      name: 'a value that is removed during the outage',
      stored: 'jp',
      outage: 300,
      next: null,
      shown: [null, null],
      holds: null,
    },
    {
      name: 'an updater that changes the stored value',
      stored: 'jp',
      outage: 300,
      next: (country) => `${country}!`,
      shown: ['default!', 'jp!'],
      holds: 'jp!',
    },
    {
      name: 'an updater that replaces only the default',
      stored: 'jp',
      outage: 300,
      next: (country) => (country === 'default' ? 'ca' : country),
      shown: ['ca', 'jp'],
      holds: 'jp',
    },
    {
      name: 'an updater that replaces only the default, with nothing stored',
      stored: null,
      outage: 300,
      next: (country) => (country === 'default' ? 'ca' : country),
      shown: ['ca', 'ca'],
      holds: 'ca',
    },
  ])('$name', async ({ stored, outage, next, shown, holds }) => {
    const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    await persistStoredKey(COUNTRY, stored);
    failing('keyValueStore.getItem');
    const { result } = renderHook(() => useStoredState(COUNTRY, 'default'));
    await pass(2);
    expect(result.current[2]).toBe(false);
    await pass(1);
    if (outage === 3) failing('keyValueStore.getItem', false);
    await pass(7);
    expect(result.current[2]).toBe(true);
    if (next !== undefined) act(() => result.current[1](next));
    expect(result.current[0]).toBe(shown[0]);

    failing('keyValueStore.getItem', false);
    await pass(60);
    expect(result.current[0]).toBe(shown[1]);
    expect(await loadStoredKey(COUNTRY)).toBe(holds);
  });

  test('delays the app for ten seconds at most, even if several values are read one after the other', async () => {
    failing('keyValueStore.getItem');
    failing('secureStore.getItem');
    const begin = Date.now();
    const asking = (async () => {
      for (const key of [CUSTOMER_TOKEN, COUNTRY, PRODUCTS_VIEWED, USER_CREDENTIALS] as const) {
        expect(await loadStoredKey(key)).toBeNull();
      }
      return Date.now() - begin;
    })();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(await asking).toBeLessThanOrEqual(10_000);
  });
});

describe('the session token', () => {
  const credentials = { email: 'a@korvel.example', password: 'p' };

  test('is never in the key-value store', async () => {
    await persistStoredKey(CUSTOMER_TOKEN, 'secret-token');
    await persistStoredKey(USER_CREDENTIALS, credentials);
    const keys = await keyValueStore.getAllKeys();
    const texts = await Promise.all(keys.map((key) => keyValueStore.getItem(key)));
    expect(texts.join()).not.toMatch(/secret|korvel/);
    expect(await loadStoredKey(CUSTOMER_TOKEN)).toBe('secret-token');
    expect(await loadStoredKey(USER_CREDENTIALS)).toEqual(credentials);
  });

  test('of an earlier app version is moved to the secure store, and its credentials are kept', async () => {
    await keyValueStore.setItem(CUSTOMER_TOKEN, '"old-token"');
    await secureStore.setItem(USER_CREDENTIALS, JSON.stringify(credentials));

    failNext('secureStore.setItem');
    expect(await loadStoredKey(CUSTOMER_TOKEN)).toBe('old-token');

    expect(await loadStoredKey(USER_CREDENTIALS)).toEqual(credentials);
    expect(await loadStoredKey(CUSTOMER_TOKEN)).toBe('old-token');
    expect(await keyValueStore.getItem(CUSTOMER_TOKEN)).not.toContain('old-token');
  });

  test('of an earlier installation is removed, together with its credentials', async () => {
    await secureStore.setItem(CUSTOMER_TOKEN, '"of-the-phone-before"');
    await secureStore.setItem(USER_CREDENTIALS, JSON.stringify(credentials));
    const found = await Promise.all([
      loadStoredKey(USER_CREDENTIALS),
      loadStoredKey(CUSTOMER_TOKEN),
    ]);
    expect(found).toEqual([null, null]);
    expect(await secureStore.getItem(CUSTOMER_TOKEN)).toBeNull();
  });

  test('has the last value if it is removed and written again at once', async () => {
    void persistStoredKey(CUSTOMER_TOKEN, 'first');
    void persistStoredKey(CUSTOMER_TOKEN, null);
    void persistStoredKey(CUSTOMER_TOKEN, 'second');
    expect(await loadStoredKey(CUSTOMER_TOKEN)).toBe('second');
  });
});
