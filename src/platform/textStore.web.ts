import { unrecordedFakeRequest } from './fake.web';

const memory = new Map<string, string>();

/** Unit tests have no `localStorage`. There, the texts last only as long as the test file runs. */
const inMemory = {
  getItem: (key: string) => memory.get(key) ?? null,
  setItem: (key: string, value: string) => void memory.set(key, value),
  removeItem: (key: string) => void memory.delete(key),
  keys: () => [...memory.keys()],
};

const inBrowser = {
  getItem: (key: string) => localStorage.getItem(key),
  setItem: (key: string, value: string) => localStorage.setItem(key, value),
  removeItem: (key: string) => localStorage.removeItem(key),
  keys: () => Object.keys(localStorage),
};

const texts = typeof localStorage === 'undefined' ? inMemory : inBrowser;

/**
 * Creates a store for texts. Its keys have their own prefix, so that clearing this store doesn't change the
 * others.
 */
export function createTextStore(facility: string) {
  const prefix = `${facility}/`;
  const keys = () =>
    texts
      .keys()
      .filter((key) => key.startsWith(prefix))
      .map((key) => key.slice(prefix.length));

  return {
    getItem: unrecordedFakeRequest(`${facility}.getItem`, (key: string) =>
      texts.getItem(prefix + key),
    ),
    setItem: unrecordedFakeRequest(`${facility}.setItem`, (key: string, value: string) =>
      texts.setItem(prefix + key, value),
    ),
    removeItem: unrecordedFakeRequest(`${facility}.removeItem`, (key: string) =>
      texts.removeItem(prefix + key),
    ),
    getAllKeys: unrecordedFakeRequest(`${facility}.getAllKeys`, keys),
    clear: unrecordedFakeRequest(`${facility}.clear`, () =>
      keys().forEach((key) => texts.removeItem(prefix + key)),
    ),
  };
}
