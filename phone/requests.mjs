// The native side of React Native's `fetch`, as in `RCTNetworking.mm` and `NetworkingModule.kt`. The local shop
// answers the requests.
import { Buffer } from 'node:buffer';
import { readFileSync } from 'node:fs';
import process from 'node:process';

import { readTimeAwake, wait } from './clock.mjs';

const { env } = process;
const { URL, performance } = globalThis;

const httpClient = readFileSync('native/android/HttpClient.kt', 'utf8');
/** Reads a time that is set for Android's HTTP client. In milliseconds, or 0 if it isn't set. */
const readTime = (setting) => 1000 * Number(setting.exec(httpClient)?.[1] ?? 0);
const pingInterval = readTime(/\.pingInterval\((\d+), TimeUnit\.SECONDS\)/);
/** By default, OkHttp keeps an idle connection for five minutes: `ConnectionPool.kt`. */
const idleTime = readTime(/\bConnectionPool\(\d+, (\d+), TimeUnit\.SECONDS\)/) || 5 * 60 * 1000;
/** OkHttp's own clock stands still while the phone sleeps. `HttpClient.kt` may add one that doesn't. */
const readIdleClock = httpClient.includes('SystemClock.elapsedRealtime()')
  ? () => performance.now()
  : readTimeAwake;

/** Whether Android's HTTP client closes its idle connections if the phone changes its network. */
const isClosedAtChange = /\bonAvailable\b.*\.evictAll\(\)/.test(httpClient);

export function createRequests({ platform, emit, askShop, system, complain }) {
  const isAndroid = platform === 'android';
  /** The texts of all answers. The script gets only their ids, and then asks for the text. */
  const blobs = [];
  /** The broken connections that are still to come. */
  const breaks = [];
  /** The ids of the requests that the script hasn't cancelled. */
  const wanted = new Set();
  let nextId = 0;

  const createLoss = () => new Error('The network connection was lost.');

  /** `loss` rejects when the phone notices that the connection is dead. */
  function createConnection() {
    let fail;
    const loss = new Promise((_, reject) => (fail = reject));
    loss.catch(() => {});
    const created = { isDead: false, loss };
    created.lose = () => {
      if (connection === created) connection = createConnection();
      fail(createLoss());
    };
    if (isAndroid && pingInterval) ping(created);
    return created;
  }
  /**
   * OkHttp ends a connection if a ping has no answer when the next one is due (`Http2Connection.kt`). While the phone
   * freezes the app, the pings stand still like the script's timers. Without pings, all requests wait for ever: React
   * Native sets no timeouts (`OkHttpClientProvider.kt`), and over HTTP/2 they share the dead connection.
   */
  function ping(used) {
    const isAnswered = !used.isDead;
    setTimeout(() => (isAnswered ? ping(used) : used.lose()), pingInterval);
  }

  /** All requests share it. */
  let connection = createConnection();
  /** When the last request has ended. */
  let idleSince = readIdleClock();

  function end(id) {
    wanted.delete(id);
    idleSince = readIdleClock();
  }

  /**
   * The connection for the next request. OkHttp closes one that has been idle for a while, but not if another request
   * still waits in it: `RealConnectionPool.kt`.
   */
  function findConnection() {
    const isIdle = wanted.size <= 1 && readIdleClock() - idleSince >= idleTime;
    if (isAndroid && isIdle) connection = createConnection();
    return connection;
  }

  /**
   * Rejects when the phone notices that this connection is dead. React Native leaves an iPhone's connections to
   * `NSURLSession` (`RCTHTTPRequestHandler.mm`), whose source isn't public. Developers report that it sends the next
   * requests in the dead connection, and that they fail for up to a minute. A second keeps the journeys short.
   */
  function noticeDeath({ loss, lose }) {
    if (!isAndroid) void wait(1000).then(lose);
    return loss;
  }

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

  async function attempt(request, { at }) {
    if (!system.isConnected() || at === 'request') throw createLoss();
    const used = findConnection();
    const answer = used.isDead || (await Promise.race([used.loss, fetchForApp(request)]));
    // The connection was dead already, or has died before the answer.
    if (used.isDead) await noticeDeath(used);
    if (at === 'answer') throw createLoss();
    return at === 'middle' ? { ...answer, text: answer.text.slice(0, 100), isCut: true } : answer;
  }

  /**
   * If a connection dies before the answer, OkHttp sends a request again, even a POST. The generated Android
   * project prevents this for mutations, which it recognises by this text (`HttpClient.kt`).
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
      return attempt(request, {});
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
    end(id);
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
        abortRequest: end,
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
     * The connection dies silently, as while the phone sleeps. Until the phone notices, it swallows all requests and
     * answers. Then they fail, and Android repeats the queries.
     */
    loseConnection: () => void (connection.isDead = true),
    /** The phone uses another network from now on. The connection in the old one dies silently. */
    leaveNetwork() {
      connection.isDead = true;
      if (isAndroid && isClosedAtChange && wanted.size === 0) connection.lose();
    },
    /** The network is gone. Android then ends its sockets at once: `NetlinkHandler.cpp` of Android's `netd`. */
    loseNetwork() {
      connection.isDead = true;
      if (isAndroid) connection.lose();
    },
  };
}
