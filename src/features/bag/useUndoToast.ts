/*
 * Puts a confirmation toast into the bag's own channel and runs the caller's `undo` when its
 * button is pressed.
 */
import { Position, Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { layoutShifts } from '../../ui/layoutShifts';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';

/** Shows what has changed in the bag, with a button to undo it. */
export const useUndoToast = () => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();

  return (message: string, undo: () => void) => {
    addNotification(NotificationsKey.CART, {
      variant: Variant.CONFIRMATION,
      position: Position.TOP,
      message,
      ctaTitle: t('toast.undo'),
      // The layout shift is reported first, because the undo changes the rows on the screen.
      onPress: () => {
        layoutShifts.report();
        undo();
      },
    });
  };
};
