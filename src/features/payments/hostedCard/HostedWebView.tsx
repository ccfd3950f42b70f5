import type { Ref } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { settings } from '../../../config/settings';
import { createLostConnection } from '../../../data/errors/lostConnection';
import { WebView } from '../../../platform/webView';
import type { WebMessage, WebViewHandle } from '../../../platform/webView/contract';
import { useConnection } from '../../../state/useConnection';
import { createStyles } from '../../../ui/createStyles';
import { LoadFailure } from '../../../ui/feedback/LoadFailure';
import { isPlaceOfCards } from './hostedPlaces';

type HostedWebViewProps = {
  html: string;
  /** The only place beside the web shop to which the page may lead. */
  host: string;
  ref: Ref<WebViewHandle>;
  hasFailed: boolean;
  /** Another number loads the page anew. */
  attempt: number;
  onMessage: (message: WebMessage) => void;
  onFailure: () => void;
  onRetry: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

export function HostedWebView({
  html,
  host,
  ref,
  hasFailed,
  attempt,
  onMessage,
  onFailure,
  onRetry,
  testID,
  style,
}: HostedWebViewProps) {
  const isConnected = useConnection();
  const error = isConnected === false ? createLostConnection('card fields') : undefined;
  return (
    <>
      {/* It stays: a page that was only slow is shown after all. */}
      <View testID={testID} style={[style, hasFailed && styles.hidden]}>
        <WebView
          key={attempt}
          ref={ref}
          source={{ html, baseUrl: settings.websiteUrl }}
          onMessage={onMessage}
          onShouldStartLoadWithRequest={({ url }) => isPlaceOfCards(url, host)}
          onLoadFailed={onFailure}
        />
      </View>
      {hasFailed ? <LoadFailure error={error} onRetry={onRetry} /> : null}
    </>
  );
}

const styles = createStyles({ hidden: { display: 'none' } });
