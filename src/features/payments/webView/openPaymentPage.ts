import { Position, Variant } from '../../../base/toast';
import { i18n } from '../../../i18n/localeSetup';
import { openWebView } from '../../../navigation/openWebView';
import type { WebViewRouteParams } from '../../../navigation/routeParams';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { ANY_DOMAIN_BUT_KORVEL } from '../paymentPages';
import { parseReturnUrl, type ReturnUrlMatcher } from './returnUrl';
import { EWebViewEventType, webViewEvents } from './webViewEvents';

type PaymentPage = Omit<WebViewRouteParams, 'cancelMessage'> & {
  /** Asked before the customer leaves the page. */
  question: { title: string; message: string };
  /** The page doesn't close by itself at the return: the flow's `close` calls `closePaymentPage`. */
  staysOpen?: true;
};

export const closePaymentPage = () => webViewEvents.emit(EWebViewEventType.CLOSE, undefined);

/** The toast for a customer who has left the payment page. */
const notPaid = () => ({
  key: NotificationsKey.CHECKOUT,
  props: {
    ctaTitle: i18n.t('toast.dismiss'),
    variant: Variant.ERROR,
    message: i18n.t('error.internalError'),
    position: Position.TOP,
  },
});

/**
 * Opens a payment page, and returns what `returnUrlMatcher` reads from the page's return URL. The page is then
 * closed. If it closes in any other way, the payment is cancelled.
 */
export const openPaymentPage = <Answer>(
  { question, onCancel, staysOpen, ...page }: PaymentPage,
  returnUrlMatcher: ReturnUrlMatcher<Answer>,
): Promise<Answer | 'cancelled'> =>
  new Promise((resolve) => {
    const end = (answer: Answer | 'cancelled') => {
      watching.remove();
      resolve(answer);
    };
    const watching = webViewEvents.addListener(
      EWebViewEventType.SHOULD_START_LOAD_WITH_REQUEST,
      ({ url, openedWith }) => {
        const answer = openedWith === page.uri ? parseReturnUrl(url, returnUrlMatcher) : undefined;
        if (answer === undefined) return;
        end(answer);
        if (!staysOpen) closePaymentPage();
      },
    );
    openWebView(
      {
        allowNavigationUrlRegex: ANY_DOMAIN_BUT_KORVEL,
        ...page,
        cancelMessage: { ...question, notification: notPaid() },
        onCancel() {
          onCancel?.();
          end('cancelled');
        },
      },
      () => end('cancelled'),
    );
  });
