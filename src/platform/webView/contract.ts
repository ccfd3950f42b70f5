import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A page by its address, or its own text as if it had come from `baseUrl`. */
export type WebPage =
  | { uri: string; method?: string; headers?: Record<string, string>; body?: string }
  | { html: string; baseUrl: string };

export type WebViewHandle = {
  /** Runs a script in the page as it is now. Nothing answers. */
  injectJavaScript(script: string): void;
  /** Asks again for the page that could not be had. On Android a form isn't sent again. */
  reload(): void;
};

export type LoadFailureReason = 'no connection' | 'server error';

/** A text that the page posts, and the page's address at that moment. */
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
   * Asked before each navigation of the page itself; for the first page only on iOS. Without a yes, the page
   * stays where it is.
   */
  onShouldStartLoadWithRequest?: (request: { url: string }) => boolean;
  /** The page leads to another app, such as by "tel:". It stays where it is. */
  onExternalUrl?: (url: string) => void;
  onNavigationStateChange?: (state: WebNavigationState) => void;
  /** The page itself could not be had. What stands in the view then is of no use. */
  onLoadFailed?: (reason: LoadFailureReason) => void;
  /** Runs in each page once it has loaded. */
  injectedJavaScript?: string;
  /** Keeps no cookies and stores nothing. */
  incognito?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

export type WebViewComponent = ComponentType<WebViewProps>;
