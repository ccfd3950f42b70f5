import { switches } from './switches.web';

const browserFetch: typeof fetch = globalThis.fetch?.bind(globalThis);

/** React Native throws this error for every lost connection, and the retry rules look for its message. */
const lostConnection = () => new TypeError('Network request failed');

const isAbort = (error: unknown) => error instanceof DOMException && error.name === 'AbortError';

/** Makes `fetch` fail as on a phone: with React Native's error, and always while `offline` is set. */
export function emulatePhoneNetwork() {
  globalThis.fetch = async (...request) => {
    if (switches.current.offline) throw lostConnection();
    try {
      return await browserFetch(...request);
    } catch (error) {
      throw isAbort(error) ? error : lostConnection();
    }
  };
}

/** Changes the local shop's own settings. This works even while the app is offline. */
export async function controlLocalShop(
  what: string,
  method: 'GET' | 'POST' = 'GET',
  content?: object,
): Promise<unknown> {
  const response = await browserFetch(`/control/${what}`, {
    method,
    headers: { 'content-type': 'application/json' },
    body: content && JSON.stringify(content),
  });
  if (!response.ok) throw new Error(`The local shop refuses "${what}": ${await response.text()}`);
  return response.json();
}
