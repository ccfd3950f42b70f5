/*
 * Shows ready-made HTML in a web view, with a loading cover on top of it or a failure notice in
 * its place, depending on page.status. It keeps no status of its own: the web view reports
 * messages and load failures to the handlers in page, and a changed status comes back as a prop.
 */
import type { Ref } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { settings } from '../../../base/settings/settings';
import { useConnection } from '../../../base/useConnection';
import { createNetworkError } from '../../../data/errors/networkError';
import { WebView } from '../../../platform/webView';
import type { WebMessage, WebViewHandle } from '../../../platform/webView/contract';
import { absoluteFill, createStyles } from '../../../ui/createStyles';
import { LoadFailure } from '../../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../../ui/feedback/LoadingIndicator';
import { isCardPageUrl } from './hostedUrls';
import type { useHostedPage } from './useHostedPage';

/**
 * handleMessage isn't taken from useHostedPage, so the caller supplies its own reading of the
 * messages.
 */
export type HostedFrameProps = {
  ref: Ref<WebViewHandle>;
  page: Pick<ReturnType<typeof useHostedPage>, 'status' | 'handleFailure' | 'handleRetry'> & {
    handleMessage: (message: WebMessage) => void;
  };
};

type HostedWebViewProps = HostedFrameProps & {
  html: string;
  /** The page may only open URLs of this host and of the website. */
  host: string;
  testID?: string;
  style: StyleProp<ViewStyle>;
};

/** Shows the hosted card fields, or an error with a retry button. */
export function HostedWebView({ html, host, ref, page, testID, style }: HostedWebViewProps) {
  const isConnected = useConnection();
  const hasFailed = page.status === 'failed';
  // Only a definite false counts as offline; otherwise LoadFailure gets undefined as its error.
  const error = isConnected === false ? createNetworkError('card fields') : undefined;
  // The base URL gives the page the website's origin. It has to stay that way, because
  // parsePageMessage drops messages from other origins.
  return (
    <>
      {/* After a failure, the page is only hidden, because a slow page may still load. */}
      <View testID={testID} style={[style, hasFailed && styles.hidden]}>
        <WebView
          ref={ref}
          source={{ html, baseUrl: settings.websiteUrl }}
          onMessage={page.handleMessage}
          onShouldStartLoadWithRequest={({ url }) => isCardPageUrl(url, host)}
          onLoadFailed={page.handleFailure}
        />
        {page.status === 'loading' ? <LoadingIndicator style={styles.loading} /> : null}
      </View>
      {hasFailed ? <LoadFailure error={error} onRetry={page.handleRetry} /> : null}
    </>
  );
}

const styles = createStyles({
  hidden: { display: 'none' },
  loading: { ...absoluteFill, backgroundColor: '$backgroundColorDefault' },
});
