import { Position, Variant } from '../../../base/toast';
import { i18n } from '../../../i18n/localeSetup';
import { openWebView } from '../../../navigation/openWebView';
import type { WebViewRouteParams } from '../../../navigation/routeParams';
import type { Subscription } from '../../../platform/subscription';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { ANY_DOMAIN_BUT_KORVEL } from '../paymentPages';

type PaymentPage = Omit<WebViewRouteParams, 'cancelMessage'> & {
  /** Asked before the customer leaves. */
  question: { title: string; message: string };
};

/** What a customer reads who has left the payment's page. */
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
 * Shows a payment's page and waits for its answer, for which `watch` listens. A page that goes away
 * without one, in whichever way, was given up.
 */
export const openPaymentPage = <Answer>(
  { question, onCancel, ...page }: PaymentPage,
  watch: (onAnswer: (answer: Answer) => void) => Subscription,
): Promise<Answer | 'given up'> =>
  new Promise((resolve) => {
    const end = (answer: Answer | 'given up') => {
      watching.remove();
      resolve(answer);
    };
    const watching = watch(end);
    openWebView(
      {
        allowNavigationUrlRegex: ANY_DOMAIN_BUT_KORVEL,
        ...page,
        cancelMessage: { ...question, notification: notPaid() },
        onCancel() {
          onCancel?.();
          end('given up');
        },
      },
      () => end('given up'),
    );
  });
