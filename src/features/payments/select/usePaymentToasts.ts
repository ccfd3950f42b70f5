/*
 * Watches the checkout's payment methods and saved cards and reports problems on the payment
 * selection channel. One effect keeps a single retry toast up while no methods are available and
 * removes it when some arrive. The other tells the customer that the saved cards are refused.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import { ELogsPhase } from '../../../base/logs/logNames';
import { logDDInfo } from '../../../base/logs/logs';
import { Variant } from '../../../base/toast';
import { useTranslation } from '../../../i18n/useTranslation';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useCheckout } from '../../checkout/checkout';

/** Shows a toast if there are no payment methods, or if the saved cards can't be used. */
export const usePaymentToasts = () => {
  const { t } = useTranslation();
  const { addNotification, dismissNotification } = useNotification();
  const { paymentMethods, paymentMethodLoaded, refetchPaymentMethods, ...checkout } = useCheckout();
  // Holds the id of the retry toast, or undefined if there is none to dismiss.
  const retryToast = useRef<number>(undefined);
  const hasMethods = paymentMethods.length > 0;

  // An effect event reads the latest values, so a new `t` or `refetchPaymentMethods` doesn't run
  // the effect again.
  const followMethods = useEffectEvent(() => {
    // Until loading has finished, an empty list doesn't mean that there are no methods.
    if (!paymentMethodLoaded) return;
    if (hasMethods && retryToast.current !== undefined) {
      dismissNotification(NotificationsKey.SELECT_PAYMENT, retryToast.current);
      retryToast.current = undefined;
    }
    // If a retry ends without methods again, the id is still set and no second toast is added.
    if (!hasMethods && retryToast.current === undefined) {
      retryToast.current = addNotification(NotificationsKey.SELECT_PAYMENT, {
        variant: Variant.ERROR,
        message: t('error.internalError'),
        ctaTitle: t('toast.retry'),
        dismissTimeout: 0,
        isNotice: true,
        onPress() {
          refetchPaymentMethods();
          const message = 'User retried to load payment methods manually';
          logDDInfo(message, { phase: ELogsPhase.CHECKOUT });
        },
      });
    }
  });
  useEffect(() => followMethods(), [paymentMethodLoaded, hasMethods]);

  const cardCount = checkout.savedCards?.length ?? 0;
  // `isCardSavingAvailable` is known only once the payment methods have loaded.
  const areCardsRefused = hasMethods && cardCount > 0 && !checkout.isCardSavingAvailable;
  const notifyRefusal = useEffectEvent(() => {
    if (!areCardsRefused) return;
    addNotification(NotificationsKey.SELECT_PAYMENT, {
      message: t('checkout.savedCardsNotAvailableOutsideUS'),
      ctaTitle: t('toast.dismiss'),
    });
  });
  // `cardCount` is a dependency too: if refused cards go from 2 to 1, the toast is added once
  // more.
  useEffect(() => notifyRefusal(), [areCardsRefused, cardCount]);
};
