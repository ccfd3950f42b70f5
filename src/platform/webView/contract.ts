import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A page by its URL, or HTML that is treated as if it came from `baseUrl`. */
export type WebPage =
  | { uri: string; method?: string; headers?: Record<string, string>; body?: string }
  | { html: string; baseUrl: string };

export type WebViewHandle = {
  /** Runs a script in the current page. Returns no result. */
  injectJavaScript(script: string): void;
  /**
   * After a failure, shows the page again where it was. A form is sent again only if the page hasn't moved on.
   * HTML always begins again.
   */
  reload(): void;
};

/** "page lost": the system has ended the page, such as while the customer was in another app. */
export type LoadFailureReason = 'no connection' | 'server error' | 'page lost';

/** A text that the page has posted, and the page's URL at that moment. */
export type WebMessage = { data: string; url: string };

export type WebNavigationState = {
  url: string;
  title: string;
  loading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
};

export type WebViewProps = {
  source: WebPage;
  ref?: Ref<WebViewHandle>;
  onMessage?: (message: WebMessage) => void;
  /**
   * Called before the page opens another URL. If it returns false, the current page stays. On iOS, it is also
   * called for the first page. On Android, it isn't called for forms that are sent with POST.
   */
  onShouldStartLoadWithRequest?: (request: { url: string }) => boolean;
  /** Called if the page opens another app, such as with "tel:", or a new window. The page itself stays. */
  onExternalUrl?: (url: string) => void;
  onNavigationStateChange?: (state: WebNavigationState) => void;
  /** Called if the page itself can't be loaded, or is lost later. The web view then shows nothing useful. */
  onLoadFailed?: (reason: LoadFailureReason) => void;
  /** Called on phones, with the distance from the top of the page. */
  onScroll?: (y: number) => void;
  /** Runs in each page once it has loaded. */
  injectedJavaScript?: string;
  /** Doesn't keep cookies or any other data. */
  incognito?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

export type WebViewComponent = ComponentType<WebViewProps>;
