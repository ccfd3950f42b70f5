import { createDeviceEvents } from '../../../platform/deviceEvents';
import type { WebNavigationState } from '../../../platform/webView/contract';

/** Events between a payment and its web page. */
export enum EWebViewEventType {
  /** Closes the payment page. */
  CLOSE = 'webviewEvent.close',
  /** Opens another URL in the payment page. */
  PROCEED_WITH_NEW_URL = 'webviewEvent.proceedWithNewUrl',
  MESSAGE = 'webviewEvent.message',
  NAVIGATION_STATE_CHANGE = 'webviewEvent.navigationStateChange',
  /** Sent for every request, before the app decides whether it may load. */
  SHOULD_START_LOAD_WITH_REQUEST = 'webviewEvent.shouldStartLoadWithRequest',
}

/** Several pages may be open. Each is identified by the URL with which it was opened. */
type OfPage = { openedWith: string };

type PageMessage = OfPage & {
  data: string;
  /** The page's URL when it posted the message. */
  url?: string;
};

export const webViewEvents = createDeviceEvents<{
  [EWebViewEventType.CLOSE]: undefined;
  [EWebViewEventType.PROCEED_WITH_NEW_URL]: string;
  [EWebViewEventType.MESSAGE]: PageMessage;
  [EWebViewEventType.NAVIGATION_STATE_CHANGE]: OfPage & WebNavigationState;
  [EWebViewEventType.SHOULD_START_LOAD_WITH_REQUEST]: OfPage & { url: string };
}>();
