import { useRef, useState } from 'react';

import type { WebMessage, WebViewHandle } from '../../../platform/webView/contract';
import { EMessageType, parsePageMessage, type PageMessage } from './pageMessages';
import { toScriptValue } from './hostedPage';

type Status = 'loading' | 'loaded' | 'failed';

/** The page around the hosted fields: whether it has loaded, what it posts, and how its functions are called. */
export const useHostedPage = () => {
  const webviewRef = useRef<WebViewHandle>(null);
  const [status, setStatus] = useState<Status>('loading');
  const [attempt, setAttempt] = useState(0);

  /** Calls a function of the page, if the host's scripts have brought it. */
  const callPage = (name: string, ...values: string[]) =>
    webviewRef.current?.injectJavaScript(
      `window.${name} && ${name}(${values.map(toScriptValue).join(', ')}); true;`,
    );

  const handleFailure = () => setStatus((current) => (current === 'loading' ? 'failed' : current));

  return {
    webviewRef,
    status,
    attempt,
    callPage,
    /** The host judges and maps what was typed when its fields are left. */
    leaveFields: () =>
      webviewRef.current?.injectJavaScript(
        'document.activeElement && document.activeElement.blur(); true;',
      ),
    handleFailure,
    handleRetry() {
      setStatus('loading');
      setAttempt(attempt + 1);
    },
    /** What the page has posted, if it was the page. */
    receive(posted: WebMessage): PageMessage | undefined {
      const message = parsePageMessage(posted);
      // Before the frame is there, an error of the page means that it will hardly come.
      if (message?.type === EMessageType.ON_JAVASCRIPT_ERROR) handleFailure();
      if (message?.type === EMessageType.ON_LOAD_COMPLETE) setStatus('loaded');
      return message;
    },
  };
};
