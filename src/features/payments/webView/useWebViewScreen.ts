import { StackActions, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { useTranslation } from '../../../i18n/useTranslation';
import type { RootStackParams } from '../../../navigation/routeParams';
import type { ERoute } from '../../../navigation/routes';
import { monitoring } from '../../../platform/monitoring';
import type {
  LoadFailureReason,
  WebMessage,
  WebNavigationState,
  WebViewHandle,
} from '../../../platform/webView/contract';
import { useNotification } from '../../../ui/toasts/notifications';
import { useOpenExternalUrl } from '../../../ui/toasts/useOpenExternalUrl';
import { readAlipayReturn } from './alipayReturn';
import { EWebViewEventType, webViewEvents } from './webViewEvents';

const REQUEST_ACTION = 'AlipayWorldpay onShouldStartLoadWithRequest';

/** Payment events control only the payment page, not other web pages that are open. */
const usePaymentEvents = (
  isPayment: boolean,
  close: () => void,
  proceed: (url: string) => void,
) => {
  const handleClose = useEffectEvent(close);
  useEffect(() => {
    if (!isPayment) return undefined;
    const subscriptions = [
      webViewEvents.addListener(EWebViewEventType.CLOSE, () => handleClose()),
      webViewEvents.addListener(EWebViewEventType.PROCEED_WITH_NEW_URL, proceed),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [isPayment, proceed]);
};

export const useWebViewScreen = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { key, params } = useRoute<RouteProp<RootStackParams, typeof ERoute.WEB_VIEW>>();
  const { uri, headers, method, body, backButton, cancelMessage, onCancel } = params;
  const { addNotification } = useNotification();
  const openOutside = useOpenExternalUrl();
  const [replacement, setReplacement] = useState('');
  const [isLoading, setIsLoading] = useState(true);
  const [failure, setFailure] = useState<LoadFailureReason>();
  const [hasReturned, setHasReturned] = useState(false);
  const view = useRef<WebViewHandle>(null);
  const [isAsking, setIsAsking] = useState(false);

  const isOpen = () => navigation.getState()?.routes.some((route) => route.key === key) ?? false;
  /** Closes only this page, even if other screens are open above it. */
  const close = () => {
    const target = navigation.getState()?.key;
    if (isOpen()) navigation.dispatch({ ...StackActions.pop(), source: key, target });
  };
  usePaymentEvents(
    cancelMessage !== undefined,
    () => {
      setHasReturned(true);
      close();
    },
    setReplacement,
  );

  const leave = () => {
    // After the payment, the buttons can still be pressed while the screen closes.
    if (!isOpen()) return;
    onCancel?.();
    close();
    const { notification, callback } = cancelMessage ?? {};
    if (notification) addNotification(notification.key, notification.props);
    callback?.();
  };

  const onPressBack = () => {
    // After the payment (`hasReturned`), the customer can leave without a warning: the order is being
    // confirmed.
    if (!cancelMessage || hasReturned) close();
    else setIsAsking(true);
  };

  const isGuarded = cancelMessage !== undefined;
  useLayoutEffect(() => {
    if (isGuarded) navigation.setOptions({ gestureEnabled: false });
  }, [navigation, isGuarded]);
  const handleBack = useEffectEvent(onPressBack);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        // Only the phone's back button needs the warning. A link or the end of the payment closes the page at
        // once.
        if (!isGuarded || event.data.action.type !== 'GO_BACK') return;
        event.preventDefault();
        handleBack();
      }),
    [navigation, isGuarded],
  );

  const source = replacement
    ? { uri: replacement, headers, method: 'POST', body: '' }
    : { uri, headers, method, body };

  const onShouldStartLoadWithRequest = (request: { url: string }) => {
    monitoring.addAction(REQUEST_ACTION);
    webViewEvents.emit(EWebViewEventType.SHOULD_START_LOAD_WITH_REQUEST, {
      ...request,
      openedWith: uri,
    });
    const answer = params.isAlipayWorldpayWebview && readAlipayReturn(request.url);
    if (answer) {
      monitoring.addAction(`${REQUEST_ACTION} special case`);
      setHasReturned(true);
      webViewEvents.emit(EWebViewEventType.MESSAGE, {
        data: JSON.stringify(answer),
        openedWith: uri,
      });
      return false;
    }
    const { allowNavigationUrlRegex } = params;
    return !allowNavigationUrlRegex || new RegExp(allowNavigationUrlRegex, 'gi').test(request.url);
  };

  return {
    source,
    view,
    title: params.title,
    backLabel: backButton?.label ?? t(cancelMessage ? 'header.cancel' : 'header.done'),
    injectedScript: params.injectedScript,
    incognito: params.incognito,
    isLoading,
    /** The payment has ended, and the shop is confirming it. */
    hasReturned,
    failure,
    onPressBack,
    /** The warning before leaving; it disappears once the payment has ended. */
    question: isAsking && !hasReturned ? cancelMessage : undefined,
    onStay: () => setIsAsking(false),
    onLeavePayment: leave,
    onRetry() {
      setFailure(undefined);
      setIsLoading(true);
      view.current?.reload();
    },
    onLeave: openOutside,
    onLoadFailed(reason: LoadFailureReason) {
      setIsLoading(false);
      setFailure(reason);
    },
    onMessage: (message: WebMessage) =>
      webViewEvents.emit(EWebViewEventType.MESSAGE, { ...message, openedWith: uri }),
    onNavigationStateChange(state: WebNavigationState) {
      if (!state.loading) setIsLoading(false);
      webViewEvents.emit(EWebViewEventType.NAVIGATION_STATE_CHANGE, { ...state, openedWith: uri });
    },
    onShouldStartLoadWithRequest,
  };
};
