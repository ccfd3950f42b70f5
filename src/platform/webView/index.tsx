import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { WebView as PhoneWebView } from 'react-native-webview';

import type { WebViewComponent } from './contract';

/** What Android and iOS say when they did not reach a server, or not in time. */
const lostConnectionCodes = [
  -2, -6, -7, -8, -1001, -1003, -1004, -1005, -1006, -1009, -1018, -1020,
];

export const WebView: WebViewComponent = ({
  source,
  ref,
  onMessage,
  onShouldStartLoadWithRequest,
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
      // A page of the app's own text leads nowhere that the app was not asked about.
      originWhitelist={'html' in source ? ['*'] : undefined}
      // Without a listener, no script gets into the page either.
      onMessage={({ nativeEvent: { data, url } }) => onMessage?.({ data, url })}
      onShouldStartLoadWithRequest={({ url }) =>
        // iOS also asks for the frames in a page that only hold a text of its own.
        url.startsWith('about:') || (onShouldStartLoadWithRequest?.({ url }) ?? true)
      }
      onNavigationStateChange={({ url, title, loading, canGoBack, canGoForward }) =>
        onNavigationStateChange?.({ url, title, loading, canGoBack, canGoForward })
      }
      onError={({ nativeEvent: { code } }) =>
        onLoadFailed?.(lostConnectionCodes.includes(code) ? 'no connection' : 'server error')
      }
      // A page that isn't there has a message of its own.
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
