import { switches } from './switches.web';

const browserFetch: typeof fetch = globalThis.fetch?.bind(globalThis);

/** Phones name every lost connection like this, and the rules for trying again go by it. */
const lostConnection = () => new TypeError('Network request failed');

const isAbort = (error: unknown) => error instanceof DOMException && error.name === 'AbortError';

/** From now on the page's requests fail as on a phone, and all of them while a tester plays offline. */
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

/** The switches of the local shop itself, which also work while the app is offline. */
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
