import { switches } from './switches.web';

const browserFetch: typeof fetch = globalThis.fetch?.bind(globalThis);

/** The app recognises a lost connection by this message. */
const lostConnection = () => new TypeError('Network request failed');

const isAbort = (error: unknown) => error instanceof DOMException && error.name === 'AbortError';

/**
 * Makes a lost connection throw the same error as on a phone. While `offline` is set, every request fails.
 */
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

/** Reads or changes the state of the local shop. This works even while the app is offline. */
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
