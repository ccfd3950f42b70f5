// A phone without its hardware: React Native's native side is played, and the local shop answers.
import { request } from 'node:http';
import process from 'node:process';

import { reduceEngine } from './engine.mjs';
import { createNativeModules } from './nativeModules.mjs';
import { createReports } from './reports.mjs';
import { createScreenReader } from './screenReader.mjs';
import { createSystem } from './system.mjs';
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

/**
 * Makes this process a phone that holds the stored values and was started by the link or the notification, if
 * there is one. `shopName` names a local shop of its own.
 */
export function createPhone({ platform, stored, shop, shopName, link, notification, hasApplePay }) {
  const secured = {};
  const problems = new Set();
  const complain = (error) =>
    problems.add(
      String(error?.stack ?? error)
        .split('\n', 4)
        .join('\n')
        .slice(0, 1000),
    );

  /** Requests without an answer yet, and those that the shop was asked to leave so. */
  let unanswered = 0;
  let held = 0;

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

  const control = (place, order) =>
    askShop(
      `/control/${place}`,
      { method: 'POST', headers: { 'content-type': 'application/json' } },
      JSON.stringify(order),
    );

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
      complain(`The app asks ${address}, where only a web page is`);
    }
    return answer;
  }

  reduceEngine();

  class NativeRequest extends SharedObject {
    constructor(response) {
      super();
      this.start = async (...sent) => {
        // The app lives with a lost connection, which is what it takes this for.
        if (!system.isConnected()) throw new Error('The phone has no connection');
        response.answer = await fetchForApp(...sent);
      };
    }
    cancel() {}
  }

  const callable = {};
  const emit = (name, event) => callable.RCTDeviceEventEmitter().emit(name, event);
  const screenReader = createScreenReader(platform);
  const views = createViews(screenReader, startWorklets());
  const reports = createReports();
  const system = createSystem({ platform, link, emit });
  const modules = createNativeModules({
    platform,
    stored,
    secured,
    notification,
    hasApplePay,
    reports,
    askPermission: system.askPermission,
    renderer: views.renderer,
    ask: async (what, query) =>
      (await askShop(`/shell/${what}?${new URLSearchParams(query)}`)).text,
    emit,
    others: {
      ...system.modules,
      ...screenReader.modules,
      ExpoFetchModule: { NativeRequest, NativeResponse },
      ExceptionsManager: { reportException: ({ message }) => complain(message) },
    },
  });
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

  /** Waits until the app has come to rest with this so. */
  async function rest(isSo, complaint) {
    let rested = 0;
    for (let time = 0; time < 30_000 && rested < 500; time += 100) {
      await wait(100);
      rested = isSo() && unanswered <= held ? rested + 100 : 0;
    }
    if (rested < 500) throw new Error(`${complaint}: ${views.texts().slice(-300)}`);
  }

  /** Waits until a view of this name is there, or no longer is. */
  async function find(name, isExpected = true) {
    const expected = isExpected ? 'is missing' : 'is still there';
    await rest(() => Boolean(views.find(name)) === isExpected, `"${name}" ${expected}`);
    return views.find(name);
  }

  async function findByEar(name, isExpected = true) {
    const find = () => screenReader.findStop(name);
    const expected = isExpected ? 'is out of reach' : 'can be reached';
    await rest(() => Boolean(find()) === isExpected, `"${name}" ${expected}`);
    return find();
  }

  // Only now: an error before the phone is complete ends this process as a failed one.
  process.on('uncaughtException', complain);
  process.on('unhandledRejection', complain);

  async function seePage() {
    await rest(() => views.findKind('RNCWebView'), 'The app shows no web page');
    return views.findKind('RNCWebView');
  }
  /** An event of the web page: a view's own on iOS, and one through a module on Android. */
  async function tellFromPage(event, nativeEvent) {
    const page = await seePage();
    const { messagingModuleName } = page.props;
    if (platform === 'ios') views.send(page, `top${event}`, nativeEvent);
    else callable.RNCWebViewMessagingModule()[`on${event}`]({ nativeEvent, messagingModuleName });
  }

  /** What a customer can do with the phone. Whatever is pressed has to be seen first. */
  const hands = {
    platform,
    /** A message may have gone by the time the app rests. */
    async see(name) {
      let isSeen = false;
      await rest(() => (isSeen ||= Boolean(views.find(name))), `"${name}" is missing`);
    },
    seeNoMore: (name) => find(name, false),
    read: async (name) => views.read(await find(name)),
    press: async (name) => views.press(await find(name)),
    type: async (name, text) => views.type(await find(name), text),
    /** Types a card into the field of the card payments' provider, which tells the app only this much. */
    async typeCard(name, lastDigits) {
      const field = await find(name);
      const states = { validNumber: 'Valid', validCVC: 'Valid', validExpiryDate: 'Valid' };
      const card = { ...states, brand: 'Visa', last4: lastDigits, expiryMonth: 12, expiryYear: 49 };
      views.send(field, 'topFocusChange', { focusedField: 'CardNumber' });
      views.send(field, 'topCardChange', { card });
      views.send(field, 'topFocusChange', { focusedField: null });
    },
    /** The same for who can't see the screen, and finds a stop by its role, name and value. */
    findByEar,
    async pressByEar(name) {
      const { view } = await findByEar(name);
      screenReader.forget();
      views.press(view);
    },
    /** The screen reader says this by itself after the last press, and once. */
    async hear(message) {
      await rest(() => screenReader.count(message) > 0, `"${message}" is not said`);
      const times = screenReader.count(message);
      if (times > 1) throw new Error(`"${message}" is said ${times} times`);
    },
    /** The shop keeps its next answer to this operation back until the release. */
    async hold(operation) {
      await control('next-answers', { operation, held: 'answer' });
      held = 1;
    },
    async release() {
      held = 0;
      await control('release', {});
    },
    /** Allows or refuses what the system asks for. */
    async answer(permission, isAllowed) {
      await rest(() => system.isAsking(permission), `"${permission}" is not asked for`);
      system.answer(isAllowed);
    },
    /** The app has handed such an address to the system. */
    seeOpened: (part) =>
      rest(() => system.opened.some((address) => address.includes(part)), `"${part}" never opens`),
    /** Follows a link of the web page that the app shows. */
    async followInPage(text) {
      const { host, pathname, search } = new URL((await seePage()).props.newSource.uri);
      const { text: html } = await askShop(`/@web/${host}${pathname}${search}`);
      const [, address] = new RegExp(`href="([^"]*)"[^>]*>${text}<`).exec(html) ?? [];
      if (!address) throw new Error(`The page has no "${text}"`);
      const url = address.replaceAll('&amp;', '&');
      await tellFromPage('ShouldStartLoadWithRequest', {
        url,
        isTopFrame: true,
        lockIdentifier: 1,
      });
    },
    /** What the card fields in the web shop's page report to it is posted to the app. */
    async postFromPage(type, values) {
      const data = JSON.stringify({ type, data: JSON.stringify(values) });
      await tellFromPage('Message', { data, url: 'https://www.korvel.example/' });
    },
    /** Monitoring has been told of this. */
    seeReported: (text) => rest(() => reports.find(text), `Monitoring hears nothing of "${text}"`),
    /** How the shop answers a coming request. */
    answerNext: (answer) => control('next-answers', answer),
    connect: system.connect,
    followLink: system.openLink,
    /** Scrolls on until a view of this name is there. */
    scrollTo: (name) =>
      rest(
        () => Boolean(views.find(name)) || views.scrollToEnd(),
        `No scrolling leads to "${name}"`,
      ),
    tapNotification: (uri) => system.tapNotification({ uri, source: 'Braze' }),
    goBack: system.goBack,
    speak: system.speak,
  };

  return {
    problems,
    complain,
    views,
    hands,
    resetShop: () => control('reset', {}),
    /** What a login has left on the phone, before the app starts. */
    async logIn(email) {
      const { text } = await askShop(`/control/stored-login?email=${email}`);
      const stores = { keyValueStore: stored, secureStore: secured };
      // Without this mark, the secure store counts as left over from an earlier installation.
      stored.userToken = 'true';
      for (const [place, value] of Object.entries(JSON.parse(text))) {
        const [store, key] = place.split('/');
        stores[store][key] = JSON.stringify(value);
      }
    },
    /** What strangers have been told of the customer who is logged in. */
    async findLeaks() {
      const email = JSON.parse(stored.customerEmail ?? 'null');
      if (!email) return [];
      const { text } = await askShop(`/control/customer?email=${email}`);
      return reports.findLeaks([JSON.parse(text), { email }, secured]);
    },
    /** Runs a bundle's script, and starts the app that it registers. */
    run(script) {
      script.runInThisContext();
      globalThis.RN$AppRegistry.runApplication('korvel', { rootTag: 1, fabric: true });
    },
  };
}
