import { useRef, useState } from 'react';

import type {
  LoadFailureReason,
  WebMessage,
  WebViewHandle,
} from '../../../platform/webView/contract';
import { EMessageType, parsePageMessage, type PageMessage } from './pageMessages';
import { toScriptValue } from './hostedPage';

type Status = 'loading' | 'loaded' | 'failed';

/**
 * The page around the hosted card fields: its status, its messages, and how to call its functions.
 * `onEmptied` is called when the page has loaded, and when it is lost together with the customer's input.
 */
export const useHostedPage = (onEmptied: () => void) => {
  const webviewRef = useRef<WebViewHandle>(null);
  const [status, setStatus] = useState<Status>('loading');

  /** Calls a function of the page, if HPCI's scripts have defined it. */
  const callPage = (name: string, ...values: string[]) =>
    webviewRef.current?.injectJavaScript(
      `window.${name} && ${name}(${values.map(toScriptValue).join(', ')}); true;`,
    );

  const handleFailure = (reason?: LoadFailureReason) => {
    const isLost = reason === 'page lost';
    if (isLost) onEmptied();
    setStatus((current) => (isLost || current === 'loading' ? 'failed' : current));
  };

  return {
    webviewRef,
    status,
    callPage,
    /** Takes the focus from the fields: only then does HPCI validate and tokenize the input. */
    leaveFields: () =>
      webviewRef.current?.injectJavaScript(
        'document.activeElement && document.activeElement.blur(); true;',
      ),
    handleFailure,
    handleRetry() {
      setStatus('loading');
      webviewRef.current?.reload();
    },
    /**
     * Updates the status and returns the message. Returns `undefined` if the message isn't from the page
     * itself.
     */
    receive(posted: WebMessage): PageMessage | undefined {
      const message = parsePageMessage(posted);
      // If a script fails while the page loads, the card fields will probably never appear.
      if (message?.type === EMessageType.ON_JAVASCRIPT_ERROR) handleFailure();
      if (message?.type === EMessageType.ON_LOAD_COMPLETE) {
        setStatus('loaded');
        onEmptied();
      }
      return message;
    },
  };
};
