import { externalUrl } from '../externalUrl';
import { unrecordedFakeRequest } from '../fake.web';
import { incomingEvents } from '../incomingEvents.web';
import { switches } from '../switches.web';
import type { LoadFailureReason, WebPage, WebViewHandle, WebViewProps } from './contract';
import { toFramedText } from './framedPage.web';

export type FramedPage = { number: number; text: string };

/** The parts of the browser's Navigation API that are used here. */
type NavigateEvent = Event & {
  destination: { url: string };
  formData: FormData | null;
  hashChange: boolean;
};
type PageWindow = Window & {
  ReactNativeWebView?: { postMessage(data: string): void };
  navigation?: EventTarget;
};

class ServerError extends Error {}

type WebAddress = Extract<WebPage, { uri: string }>;

const readPage = unrecordedFakeRequest('webView.load', async (page: WebAddress) => {
  const { uri, method, headers, body } = page;
  const form = { 'content-type': 'application/x-www-form-urlencoded' };
  const answer = await fetch(externalUrl(uri), {
    method,
    headers: { ...(body !== undefined && form), ...headers },
    body: method === 'POST' ? (body ?? '') : undefined,
  });
  if (answer.status >= 500) throw new ServerError();
  return answer.text();
});

const encodeForm = (form: FormData) =>
  new URLSearchParams(
    [...form].map(([name, value]) => [name, typeof value === 'string' ? value : value.name]),
  ).toString();

/** Imitates a phone's web view. Each page gets its own iframe. */
export function createBrowser(firstProps: WebViewProps, show: (page?: FramedPage) => void) {
  let props = firstProps;
  let newest = 0;
  let wanted: WebPage | undefined;
  let address = '';
  let frame: HTMLIFrameElement | null = null;

  const reportState = (loading: boolean) =>
    props.onNavigationStateChange?.({
      url: address,
      title: loading ? '' : (frame?.contentDocument?.title ?? ''),
      loading,
      canGoBack: false,
      canGoForward: false,
    });

  async function open(page: WebPage) {
    const number = ++newest;
    wanted = page;
    address = 'html' in page ? page.baseUrl : page.uri;
    reportState(true);
    let text: string;
    try {
      text = 'html' in page ? page.html : await readPage(page);
    } catch (error) {
      const reason: LoadFailureReason =
        error instanceof ServerError ? 'server error' : 'no connection';
      if (number === newest) props.onLoadFailed?.(reason);
      return;
    }
    if (number === newest) show({ number, text: toFramedText(text, address) });
  }

  function leaveFor(url: string, form: FormData | null) {
    if (!/^https?:/i.test(url)) {
      props.onExternalUrl?.(url);
      return;
    }
    const { onShouldStartLoadWithRequest } = props;
    if (onShouldStartLoadWithRequest && !onShouldStartLoadWithRequest({ url })) return;
    void open(form ? { uri: url, method: 'POST', body: encodeForm(form) } : { uri: url });
  }

  /** Called with the page's window before any of its scripts run. */
  function connect(page: PageWindow) {
    page.ReactNativeWebView = {
      postMessage: (data) => props.onMessage?.({ data: String(data), url: address }),
    };
    page.navigation?.addEventListener('navigate', (event) => {
      const { destination, formData } = event as NavigateEvent;
      const url = new URL(destination.url);
      event.preventDefault();
      const isPlaceInPage =
        url.hash !== '' && url.href.replace(url.hash, '') === new URL(address).href;
      if (isPlaceInPage) page.document.getElementById(url.hash.slice(1))?.scrollIntoView();
      // On a phone, the app is asked about a navigation only after the page's current script has ended.
      else queueMicrotask(() => leaveFor(url.href, formData));
    });
  }

  /** As on phones, only iOS brings back the page by itself, and only if it has a URL. */
  function lose() {
    newest += 1;
    show(undefined);
    if (wanted && 'uri' in props.source && switches.current.platform === 'ios') void open(wanted);
    else props.onLoadFailed?.('page lost');
  }

  const runInPage: WebViewHandle['injectJavaScript'] = (script) => {
    const page = frame?.contentDocument;
    if (!page) return;
    const element = page.createElement('script');
    element.textContent = script;
    page.documentElement.append(element);
    element.remove();
  };

  const handle: WebViewHandle = {
    injectJavaScript: runInPage,
    reload: () => void open('uri' in props.source && wanted ? wanted : props.source),
  };

  return {
    adopt(next: WebViewProps) {
      props = next;
    },
    start() {
      void open(props.source);
      const losing = incomingEvents.addListener('pages lost', lose);
      return () => {
        losing.remove();
        // Ignores responses that arrive from now on.
        newest += 1;
      };
    },
    handle,
    /** Called with the iframe that React has rendered, or with null when it is removed. */
    hold(next: HTMLIFrameElement | null) {
      frame = next;
      if (next) Object.assign(next, { connect });
    },
    loaded() {
      const { injectedJavaScript } = props;
      if (injectedJavaScript) runInPage(injectedJavaScript);
      reportState(false);
    },
  };
}
