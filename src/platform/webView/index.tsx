import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { WebView as PhoneWebView } from 'react-native-webview';

import type { WebViewComponent } from './contract';
import { getNavigationPolicy } from './getNavigationPolicy';

/** The error codes of Android and iOS for a server that can't be reached or is too slow. */
const lostConnectionCodes = [
  -2, -6, -7, -8, -1001, -1003, -1004, -1005, -1006, -1009, -1018, -1020,
];

export const WebView: WebViewComponent = ({
  source,
  ref,
  onMessage,
  onShouldStartLoadWithRequest,
  onExternalUrl,
  onNavigationStateChange,
  onLoadFailed,
  injectedJavaScript,
  incognito,
  testID,
  style,
}) => {
  const view = useRef<PhoneWebView>(null);
  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => view.current?.injectJavaScript(script),
    reload: () => view.current?.reload(),
  }));
  return (
    <PhoneWebView
      ref={view}
      source={source}
      // The library opens URLs that aren't in this list outside the app, even those of frames.
      originWhitelist={['*']}
      // Always set, because on iOS the library doesn't run `injectedJavaScript` without `onMessage`.
      onMessage={({ nativeEvent: { data, url } }) => onMessage?.({ data, url })}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        const destination = getNavigationPolicy({ url, isTopFrame });
        if (destination === 'outside') onExternalUrl?.(url);
        return destination === 'app decides'
          ? (onShouldStartLoadWithRequest?.({ url }) ?? true)
          : destination === 'page';
      }}
      onNavigationStateChange={({ url, title, loading, canGoBack, canGoForward }) =>
        onNavigationStateChange?.({ url, title, loading, canGoBack, canGoForward })
      }
      onError={({ nativeEvent: { code } }) =>
        onLoadFailed?.(lostConnectionCodes.includes(code) ? 'no connection' : 'server error')
      }
      // Pages with errors below 500, such as 404, have their own message.
      onHttpError={({ nativeEvent: { statusCode } }) => {
        if (statusCode >= 500) onLoadFailed?.('server error');
      }}
      renderError={() => <View />}
      injectedJavaScript={injectedJavaScript}
      incognito={incognito}
      testID={testID}
      style={style}
    />
  );
};
