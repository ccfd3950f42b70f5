import { createDeviceEvents } from '../../../platform/deviceEvents';
import type { WebNavigationState } from '../../../platform/webView/contract';

/** What a payment and its web page exchange. */
export enum EWebViewEventType {
  /** The payment's page closes. */
  CLOSE = 'webviewEvent.close',
  /** The payment's page goes on at another address. */
  PROCEED_WITH_NEW_URL = 'webviewEvent.proceedWithNewUrl',
  MESSAGE = 'webviewEvent.message',
  NAVIGATION_STATE_CHANGE = 'webviewEvent.navigationStateChange',
  /** Sent for every request, before it is decided whether it loads. */
  SHOULD_START_LOAD_WITH_REQUEST = 'webviewEvent.shouldStartLoadWithRequest',
}

/** Several pages may be open: each is known by the address that it was opened with. */
type OfPage = { openedWith: string };

type PageMessage = OfPage & {
  data: string;
  /** Where the page stood that has posted it. */
  url?: string;
};

export const webViewEvents = createDeviceEvents<{
  [EWebViewEventType.CLOSE]: undefined;
  [EWebViewEventType.PROCEED_WITH_NEW_URL]: string;
  [EWebViewEventType.MESSAGE]: PageMessage;
  [EWebViewEventType.NAVIGATION_STATE_CHANGE]: OfPage & WebNavigationState;
  [EWebViewEventType.SHOULD_START_LOAD_WITH_REQUEST]: OfPage & { url: string };
}>();
