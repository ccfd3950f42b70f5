// The native side of React Native's `fetch`, as in `RCTNetworking.mm` and `NetworkingModule.kt`. The local shop
// answers the requests.
import { Buffer } from 'node:buffer';
import process from 'node:process';

import { wait } from './clock.mjs';

const { env } = process;
const { URL } = globalThis;

/** The phone notices a dead connection about this long after the first request, in milliseconds. A guess. */
const NOTICE_TIME = 1000;

export function createRequests({ platform, emit, askShop, system, complain }) {
  const isAndroid = platform === 'android';
  /** The texts of all answers. The script gets only their ids, and then asks for the text. */
  const blobs = [];
  /** The broken connections that are still to come. */
  const breaks = [];
  /** The ids of the requests that the script hasn't cancelled. */
  const wanted = new Set();
  /** Each function ends a request that waits for its answer. */
  const waiting = new Set();
  let areConnectionsDead = false;
  let nextId = 0;

  const createLoss = () => new Error('The network connection was lost.');

  function takeBreak({ body = '' }) {
    const index = breaks.findIndex(
      ({ operation }) => !operation || body.includes(`"operationName":"${operation}"`),
    );
    return index < 0 ? {} : breaks.splice(index, 1)[0];
  }

  /** The local shop plays the app's servers and all external hosts. No request leaves the machine. */
  async function fetchForApp({ url, method, headers, body }) {
    const { host, origin, pathname, search } = new URL(url);
    const servers = {
      [env.APP_SYNC_API_URL]: '/graphql/commerce',
      [env.HALCYRA_API_URL]: '/graphql/catalogue',
    };
    const place = servers[origin + pathname] ?? `/@web/${host}${pathname}`;
    const answer = await askShop(place + search, { method, headers }, body);
    if (/^<!doctype html/i.test(answer.text)) {
      complain(`The app asks ${url}, where only a web page is`);
    }
    return answer;
  }

  /** Sends a request through one connection. */
  async function attempt(request, { at }, isConnectionNew) {
    if (!system.isConnected()) {
      // The next network begins with new connections.
      areConnectionsDead = false;
      throw createLoss();
    }
    if (areConnectionsDead && !isConnectionNew) {
      // Until the phone notices the loss, other requests are lost, too.
      await wait(NOTICE_TIME);
      areConnectionsDead = false;
      throw createLoss();
    }
    if (at === 'request') throw createLoss();
    let end;
    const death = new Promise((_, reject) => waiting.add((end = () => reject(createLoss()))));
    const answer = await Promise.race([fetchForApp(request), death]).finally(() =>
      waiting.delete(end),
    );
    if (at === 'answer') throw createLoss();
    return at === 'middle' ? { ...answer, text: answer.text.slice(0, 100), isCut: true } : answer;
  }

  /**
   * If a connection dies before the answer, OkHttp sends a request again, even a POST. The generated Android
   * project prevents this for mutations, which it recognises by this text (`SendMutationsOnce.kt`).
   */
  function isRepeated({ body = '' }) {
    const isRecognised = body.includes('"query":"mutation');
    if (/"query":".*\bmutation \w+[( ]/.test(body) && !isRecognised) {
      complain(`Android could send this mutation twice: ${body}`);
    }
    return isAndroid && !isRecognised;
  }

  async function exchange(request) {
    const planned = takeBreak(request);
    const { isSentAgain = isRepeated(request) } = planned;
    try {
      return await attempt(request, planned);
    } catch (loss) {
      if (!isSentAgain) throw loss;
      return attempt(request, {}, true);
    }
  }

  async function send(id, request) {
    wanted.add(id);
    const tell = (event, ...values) => wanted.has(id) && emit(event, [id, ...values]);
    let text = '';
    let error = null;
    try {
      const answer = await exchange(request);
      text = answer.text;
      tell(
        'didReceiveNetworkResponse',
        answer.status,
        Object.fromEntries(answer.headers),
        request.url,
      );
      if (answer.isCut) throw createLoss();
    } catch ({ message }) {
      error = message;
    }
    // After an error, iOS still hands over what has arrived.
    if (!error || !isAndroid) {
      const blobId = String(blobs.push(text) - 1);
      tell('didReceiveNetworkData', { blobId, offset: 0, size: Buffer.byteLength(text) });
    }
    tell('didCompleteNetworkResponse', error, ...(isAndroid ? [] : [false]));
    wanted.delete(id);
  }

  const sendRequest = {
    android: (method, url, id, headers, { string }) =>
      void send(id, { method, url, headers: Object.fromEntries(headers), body: string }),
    ios({ method, url, headers, data }, tellId) {
      const id = nextId++;
      tellId(id);
      void send(id, { method, url, headers, body: data.string });
    },
  };

  return {
    modules: {
      Networking: {
        sendRequest: sendRequest[platform],
        abortRequest: (id) => void wanted.delete(id),
      },
      FileReaderModule: { readAsText: async ({ blobId }) => blobs[blobId] },
    },
    breaks,
    /**
     * The connection of the next request dies, or of the next one with this GraphQL `operation`. `at` says when:
     * - "request": before the shop gets the request
     * - "answer": the shop has carried it out, but nothing of its answer arrives
     * - "middle": in the middle of the answer
     *
     * In the first two cases, Android sends a query again by itself, but no mutation. `isSentAgain: true` lets
     * it repeat a mutation, too, as in a native project that isn't generated.
     */
    breakNext: (planned) => void breaks.push(planned),
    /**
     * All connections die, as while the phone sleeps. Requests that wait for an answer fail, and so does
     * what the app sends next, until the phone has noticed. Android repeats queries through a new connection.
     */
    loseConnections() {
      areConnectionsDead = true;
      for (const end of waiting) end();
    },
  };
}
