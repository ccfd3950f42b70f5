import { useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { WebView as PhoneWebView } from 'react-native-webview';

import type { WebViewComponent } from './contract';
import { getNavigationPolicy, isWebPage } from './getNavigationPolicy';

/** The error codes of Android and iOS for a server that can't be reached or is too slow. */
const lostConnectionCodes = [
  -2, -6, -7, -8, -1001, -1003, -1004, -1005, -1006, -1009, -1018, -1020,
];

/** Android's error code for a URL that only another app can open. */
const UNSUPPORTED_SCHEME = -10;

export const WebView: WebViewComponent = ({
  source,
  ref,
  onMessage,
  onShouldStartLoadWithRequest,
  onExternalUrl,
  onNavigationStateChange,
  onLoadFailed,
  onScroll,
  injectedJavaScript,
  incognito,
  testID,
  style,
}) => {
  const view = useRef<PhoneWebView>(null);
  const lastUrl = useRef('');
  /** Where a lost page goes on. */
  const [resumed, setResumed] = useState<{ uri: string; source: string }>();
  const [attempt, setAttempt] = useState(0);
  const [isLost, setIsLost] = useState(false);
  const sourceUri = 'uri' in source ? source.uri : '';
  const page = resumed?.source === sourceUri ? { uri: resumed.uri } : source;

  const hasMoved = () => 'uri' in page && ![page.uri, `${page.uri}/`, ''].includes(lastUrl.current);
  const resume = () => setResumed({ uri: lastUrl.current, source: sourceUri });
  const handleLoss = () => {
    setIsLost(true);
    onLoadFailed?.('page lost');
  };
  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => view.current?.injectJavaScript(script),
    reload() {
      // The native `reload` loads `baseUrl` in place of HTML. On Android, it doesn't send a form again.
      const canReload = 'uri' in page && (page.method !== 'POST' || hasMoved());
      if (!isLost && canReload) {
        view.current?.reload();
        return;
      }
      if (hasMoved()) resume();
      setIsLost(false);
      setAttempt(attempt + 1);
    },
  }));
  const mayLoad = (request: { url: string; isTopFrame?: boolean }) => {
    const { url } = request;
    const destination = getNavigationPolicy(request);
    if (destination === 'outside') onExternalUrl?.(url);
    return destination === 'app decides'
      ? (onShouldStartLoadWithRequest?.({ url }) ?? true)
      : destination === 'page';
  };
  // Android demands that a view without its process is removed.
  if (isLost) return <View testID={testID} style={style} />;
  return (
    <PhoneWebView
      key={attempt}
      ref={view}
      source={page}
      // The library opens URLs that aren't in this list outside the app, even those of frames.
      originWhitelist={['*']}
      // Always set, because on iOS the library doesn't run `injectedJavaScript` without `onMessage`.
      onMessage={({ nativeEvent: { data, url } }) => onMessage?.({ data, url })}
      onShouldStartLoadWithRequest={mayLoad}
      // Without this, iOS would replace the page.
      onOpenWindow={({ nativeEvent: { targetUrl } }) => {
        if (mayLoad({ url: targetUrl }) && isWebPage(targetUrl)) onExternalUrl?.(targetUrl);
      }}
      onNavigationStateChange={({ url, title, loading, canGoBack, canGoForward }) => {
        if (isWebPage(url)) lastUrl.current = url;
        onNavigationStateChange?.({ url, title, loading, canGoBack, canGoForward });
      }}
      onError={({ nativeEvent: { code } }) => {
        // Android waits only 250 ms for `onShouldStartLoadWithRequest`. If the app answers later, the page has
        // already been replaced.
        if (code === UNSUPPORTED_SCHEME) view.current?.goBack();
        else onLoadFailed?.(lostConnectionCodes.includes(code) ? 'no connection' : 'server error');
      }}
      // Pages with errors below 500, such as 404, have their own message.
      onHttpError={({ nativeEvent: { statusCode } }) => {
        if (statusCode >= 500) onLoadFailed?.('server error');
      }}
      onContentProcessDidTerminate={() => {
        // On iOS, the view itself is still alive, but has forgotten its URL: `reload` would load `source`, and so
        // send a payment's form again. In place of HTML, it would load `baseUrl`.
        if (!('uri' in source)) handleLoss();
        else if (hasMoved()) resume();
        else view.current?.reload();
      }}
      onRenderProcessGone={handleLoss}
      onScroll={({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y)}
      renderError={() => <View />}
      injectedJavaScript={injectedJavaScript}
      incognito={incognito}
      testID={testID}
      style={style}
    />
  );
};
