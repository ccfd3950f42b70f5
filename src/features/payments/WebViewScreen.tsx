import { useState } from 'react';
import { View } from 'react-native';

import { createNetworkError } from '../../data/errors/networkError';
import { WebView } from '../../platform/webView';
import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { absoluteFill, createStyles } from '../../ui/createStyles';
import { ConfirmDialog } from '../../ui/feedback/ConfirmDialog';
import { InertContent } from '../../ui/feedback/InertContent';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { LoadingOverlay } from '../../ui/feedback/LoadingOverlay';
import { Header } from '../../ui/headers/Header';
import { ScrollPriority } from '../../ui/layout/ScrollPriority';
import { Typography } from '../../ui/Typography';
import { useWebViewScreen } from './webView/useWebViewScreen';

/** A web page inside the app. */
export const WebViewScreen = () => {
  const { view, title, backLabel, isLoading, failure, injectedScript, ...page } =
    useWebViewScreen();
  const [isScrolled, setIsScrolled] = useState(false);
  return (
    <View style={styles.screen}>
      <InertContent isInert={page.question !== undefined}>
        <Header leftButton={{ label: backLabel, onPress: page.onPressBack, testID: 'webViewBack' }}>
          {title ? (
            <Typography size="sm" uppercase accessibilityRole="header">
              {title}
            </Typography>
          ) : null}
        </Header>
        <View style={styles.body}>
          {/* Android may load the return URL in spite of the app's answer, if the answer comes late. */}
          {page.hasReturned ? null : (
            <ScrollPriority direction="vertical" canScroll={isScrolled}>
              <WebView
                ref={view}
                source={page.source}
                injectedJavaScript={injectedScript}
                incognito={page.incognito}
                onMessage={page.onMessage}
                onNavigationStateChange={page.onNavigationStateChange}
                onShouldStartLoadWithRequest={page.onShouldStartLoadWithRequest}
                onExternalUrl={page.onLeave}
                onLoadFailed={page.onLoadFailed}
                onScroll={(y) => setIsScrolled(y > 0)}
                style={styles.page}
              />
            </ScrollPriority>
          )}
          {isLoading ? (
            // Touches go through, so that the loaded part of the page can already be used.
            <View pointerEvents="none" style={styles.loading}>
              <LoadingIndicator />
            </View>
          ) : null}
          {page.hasReturned ? <LoadingOverlay opaque /> : null}
          {failure ? (
            <LoadFailure
              error={failure === 'no connection' ? createNetworkError(failure) : failure}
              onRetry={page.onRetry}
              style={styles.cover}
            />
          ) : null}
        </View>
        <AndroidNavigationBackground />
      </InertContent>
      {page.question ? (
        <ConfirmDialog
          title={page.question.title}
          message={page.question.message}
          onCancel={page.onStay}
          onConfirm={page.onLeavePayment}
        />
      ) : null}
    </View>
  );
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  body: { flex: 1 },
  page: { flex: 1 },
  loading: { ...absoluteFill, alignItems: 'center', justifyContent: 'center' },
  cover: { ...absoluteFill, backgroundColor: '$backgroundColorDefault' },
});
