// The web pages inside the app: what their native views ask and report on each platform. Read in
// `RNCWebViewClient.java`, `RNCWebView.java` and `RNCWebViewImpl.m` of react-native-webview.
import { wait } from './clock.mjs';

const { URL } = globalThis;

/** Android loads the page if the script hasn't decided within this time, in milliseconds. */
const DECISION_TIME = 250;

/** No script of a page runs here. Journeys post its messages, and follow its links. */
export function createWebPages({ platform, views, callable, askShop, system }) {
  const isPhoneOfApple = platform === 'ios';
  /** The pages by their native views. */
  const pages = new Map();
  const decisions = new Map();
  /** How long the script is still busy when a page asks the next time, in milliseconds. */
  let busyTime = 0;

  const stateOf = ({ url, title = '' }, loading = false) => ({
    ...{ url, title, loading, canGoBack: false, canGoForward: false },
  });
  const send = (page, event, more) =>
    views.isMounted(page.view) &&
    views.send(page.view, `top${event}`, { ...stateOf(page), ...more });

  /** These two events reach the script through the view on iOS, and through a native module on Android. */
  function tell(page, event, more) {
    if (isPhoneOfApple) return send(page, event, more);
    const { messagingModuleName } = page.view.props;
    const nativeEvent = { ...stateOf(page), ...more };
    return callable.RNCWebViewMessagingModule()[`on${event}`]({ nativeEvent, messagingModuleName });
  }

  /** Asks the app whether the page may open a URL. Only iOS says for which frame. */
  function ask(page, url, frame) {
    const lockIdentifier = decisions.size + 1;
    const decided = new Promise((decide) => decisions.set(lockIdentifier, decide));
    const details = { ...frame, mainDocumentURL: frame.isTopFrame ? url : page.url };
    const request = { url, lockIdentifier, ...(isPhoneOfApple && details) };
    const question = () => tell(page, 'ShouldStartLoadWithRequest', request);
    if (busyTime) void wait(busyTime).then(question);
    else question();
    busyTime = 0;
    return isPhoneOfApple ? decided : Promise.race([decided, wait(DECISION_TIME).then(() => true)]);
  }

  async function fetchPage({ uri, method, body }) {
    const { host, pathname, search } = new URL(uri);
    return (await askShop(`/@web/${host}${pathname}${search}`, { method }, body)).text;
  }

  /** Opens a URL, a form or HTML in the top frame. */
  async function open(page, source) {
    const url = source.uri ?? source.baseUrl;
    page.html = '';
    page.previous = page.request;
    page.request = source;
    if (page.url !== url) page.title = '';
    page.url = url;
    send(page, 'LoadingStart', { loading: true });
    const isUnknown = !/^https?:/i.test(url);
    if (isUnknown || (source.uri && !system.isConnected())) {
      // Android reports the end of loading first.
      if (!isPhoneOfApple) send(page, 'LoadingFinish');
      const code = isPhoneOfApple ? -1009 : -2;
      send(page, 'LoadingError', { code: isUnknown ? -10 : code, description: 'No page' });
      return;
    }
    const html = source.html ?? (await fetchPage(source));
    if (page.request !== source || page.isDead) return;
    page.html = html;
    page.title = /<title>([^<]*)/.exec(html)?.[1] ?? '';
    send(page, 'LoadingFinish');
    if (!isPhoneOfApple) return;
    for (const [, address] of html.matchAll(/<iframe[^>]* src="([^"]*)"/g)) {
      const frame = { isTopFrame: false, hasTargetFrame: true, navigationType: 'other' };
      await ask(page, address.replaceAll('&amp;', '&'), frame);
    }
  }

  /** Only iOS also asks about the first page. */
  async function visit(page, source) {
    const url = source.uri ?? source.baseUrl;
    const frame = { isTopFrame: true, hasTargetFrame: true, navigationType: 'other' };
    if (!isPhoneOfApple || (await ask(page, url, frame))) await open(page, source);
  }

  async function follow(page, url) {
    const frame = { isTopFrame: true, hasTargetFrame: true, navigationType: 'click' };
    if (await ask(page, url, frame)) await open(page, { uri: url });
  }

  /** Follows a link that asks for a new window, such as one with `target="_blank"`. */
  async function followIntoWindow(page, url) {
    if (page.view.props.hasOnOpenWindowEvent) send(page, 'OpenWindow', { targetUrl: url });
    else if (isPhoneOfApple) await follow(page, url);
    else await system.modules.IntentAndroid.openURL(url);
  }

  const commands = {
    reload(page) {
      const { uri, baseUrl, ...form } = page.request;
      // HTML has no URL of its own, so its base URL is loaded. Android doesn't send a form again. That iOS does is
      // a guess.
      void visit(page, { uri: uri ?? baseUrl, ...(isPhoneOfApple && uri && form) });
    },
    goBack: (page) => void open(page, page.previous),
    loadUrl: (page, uri) => void open(page, { uri }),
  };

  const newest = () => [...pages.values()].filter(({ view }) => views.isMounted(view)).at(-1);

  return {
    modules: {
      RNCWebViewModule: {
        shouldStartLoadWithLockIdentifier: (isAllowed, lock) => decisions.get(lock)?.(isAllowed),
      },
    },
    /** Called after each render of a native web view. */
    render(view) {
      const { newSource } = view.props;
      const page = pages.get(view.family) ?? {};
      pages.set(view.family, page);
      page.view = view;
      const source = JSON.stringify(newSource);
      if (page.source === source) return;
      page.source = source;
      setTimeout(() => void visit(page, newSource), 0);
    },
    receive(view, command, values) {
      const page = pages.get(view.family);
      if (page && !page.isDead) commands[command]?.(page, ...values);
    },
    /** The frontmost page, once it has loaded. */
    find: () => (newest()?.html ? newest() : undefined),
    /** Follows a link of the page by its text. */
    async press(page, text) {
      const [, link = ''] = new RegExp(`<a ([^>]*)>${text}<`).exec(page.html) ?? [];
      const [, address] = /href="([^"]*)"/.exec(link) ?? [];
      if (!address) throw new Error(`The page has no "${text}"`);
      const url = new URL(address.replaceAll('&amp;', '&'), page.url).href;
      await follow(page, url);
    },
    /** The script is too busy to answer a page's next question in time. Android then loads the URL. */
    beBusy: () => void (busyTime = 2 * DECISION_TIME),
    /** The page itself opens a URL. */
    follow,
    followIntoWindow,
    /** Posts a message from the page. Android names only the page's origin. */
    post(page, data) {
      const { origin, href } = new URL(page.url);
      tell(page, 'Message', { data, url: isPhoneOfApple ? href : origin });
    },
    /**
     * The system ends the process of all pages, as it does when another app needs the memory. On Android, their
     * views are dead then.
     */
    end() {
      for (const page of pages.values()) {
        page.html = '';
        page.isDead = !isPhoneOfApple;
        // iOS forgets the page's URL: `reload` then loads the view's source again.
        page.request = page.view.props.newSource;
        if (isPhoneOfApple) send(page, 'ContentProcessDidTerminate');
        else send(page, 'RenderProcessGone', { didCrash: false });
      }
    },
  };
}
