// A phone without its hardware: React Native's native side is played, and the local shop answers.
import { request } from 'node:http';
import process from 'node:process';
import vm from 'node:vm';

import { createNativeModules } from './nativeModules.mjs';
import { createViews } from './views.mjs';
import { startWorklets } from './worklets.mjs';

const { env } = process;
const { performance, URL, URLSearchParams } = globalThis;

/** An object that lives on both sides. A film is over at once. */
class SharedObject {
  addListener(event, listener) {
    if (event === 'playToEnd') setTimeout(listener, 100);
    return { remove() {} };
  }
  release() {}
}
class NativeResponse extends SharedObject {
  get status() {
    return this.answer.status;
  }
  get _rawHeaders() {
    return this.answer.headers;
  }
  async text() {
    return this.answer.text;
  }
}

/** Makes this process a phone that holds the stored values. `shopName` names a local shop of its own. */
export function createPhone({ platform, stored, shop, shopName }) {
  const problems = new Set();
  const complain = (error) =>
    problems.add(
      String(error?.stack ?? error)
        .split('\n', 4)
        .join('\n')
        .slice(0, 1000),
    );

  /** Requests without an answer yet. */
  let unanswered = 0;

  const askShop = (address, { method, headers = {} } = {}, body = undefined) => {
    unanswered += 1;
    return new Promise((resolve, reject) => {
      // Each start has a shop of its own.
      const ownHeaders = { ...headers, 'korvel-shop': shopName };
      const options = { method, headers: ownHeaders, agent: false };
      const sent = request(shop + address, options, async (answer) => {
        let text = '';
        for await (const piece of answer.setEncoding('utf8')) text += piece;
        resolve({ text, status: answer.statusCode, headers: Object.entries(answer.headers) });
      });
      sent.on('error', reject).end(body);
    }).finally(() => (unanswered -= 1));
  };

  /** The local shop plays the servers that the bundle was built for, and outside hosts. Nobody else answers. */
  async function fetchForApp(address, { method, headers }, body) {
    const { host, origin, pathname, search } = new URL(address);
    const servers = {
      [env.APP_SYNC_API_URL]: '/graphql/commerce',
      [env.HALCYRA_API_URL]: '/graphql/catalogue',
    };
    const place = servers[origin + pathname] ?? `/@web/${host}${pathname}`;
    const answer = await askShop(
      place + search,
      { method, headers: Object.fromEntries(headers) },
      body,
    );
    if (/^<!doctype html/i.test(answer.text)) {
      throw new Error(`The app asks ${address}, where only a web page is`);
    }
    return answer;
  }

  // A phone's script engine has little of what Node.js adds to the language.
  const kept = /^(console|performance|TextEncoder|atob|btoa|global|(set|clear)(Timeout|Interval))$/;
  for (const name of Object.getOwnPropertyNames(globalThis)) {
    if (!kept.test(name) && !vm.runInNewContext(`'${name}' in globalThis`)) delete globalThis[name];
  }
  delete Intl.PluralRules;

  class NativeRequest extends SharedObject {
    constructor(response) {
      super();
      this.start = async (...sent) => {
        // The app lives with a lost connection, which is what it takes this for.
        response.answer = await fetchForApp(...sent).catch((error) => {
          complain(error);
          throw error;
        });
      };
    }
    cancel() {}
  }

  const callable = {};
  const views = createViews();
  const modules = createNativeModules({
    platform,
    stored,
    renderer: views.renderer,
    ask: async (what, query) =>
      (await askShop(`/shell/${what}?${new URLSearchParams(query)}`)).text,
    emit: (name, event) => callable.RCTDeviceEventEmitter().emit(name, event),
    others: {
      ExpoFetchModule: { NativeRequest, NativeResponse },
      ExceptionsManager: { reportException: ({ message }) => complain(message) },
    },
  });
  startWorklets();
  // What React Native, Hermes and Expo's modules add to the script's runtime.
  Object.assign(globalThis, {
    RN$Bridgeless: true,
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker() {} },
    RN$registerCallableModule: (name, module) => (callable[name] = module),
    RN$LegacyInterop_UIManager_getConstants: () => ({ StatusBarView: {}, HapticView: {} }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    nativeFabricUIManager: views.renderer,
    nativeModuleProxy: modules,
    nativeLoggingHook: (text, level) => level > 2 && complain(text),
    nativePerformanceNow: () => performance.now(),
    requestAnimationFrame: (callback) => setTimeout(() => callback(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    expo: {
      modules,
      SharedObject,
      SharedRef: SharedObject,
      EventEmitter: SharedObject,
      NativeModule: SharedObject,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
  });

  const wait = (time) => new Promise((done) => setTimeout(done, time));

  /** Waits until the customer sees a view with this test id, or no longer does, and the app has come to rest. */
  async function see(id, isExpected = true) {
    const isSo = () => Boolean(views.find(id)) === isExpected;
    let rest = 0;
    for (let time = 0; time < 30_000 && rest < 500; time += 100) {
      await wait(100);
      rest = isSo() && unanswered === 0 ? rest + 100 : 0;
    }
    if (rest < 500) {
      const expected = isExpected ? 'is missing' : 'is still there';
      throw new Error(`"${id}" ${expected}: ${views.texts().slice(-200)}`);
    }
    return views.find(id);
  }

  // Only now: an error before the phone is complete ends this process as a failed one.
  process.on('uncaughtException', complain);
  process.on('unhandledRejection', complain);

  return {
    problems,
    complain,
    views,
    see,
    resetShop: () => askShop('/control/reset', { method: 'POST' }),
    /** Runs a bundle's script, and starts the app that it registers. */
    run(script) {
      script.runInThisContext();
      globalThis.RN$AppRegistry.runApplication('korvel', { rootTag: 1, fabric: true });
    },
  };
}
