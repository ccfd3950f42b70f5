import { logFailure } from '../../../base/logs/logFailure';
import { ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { Position, Variant } from '../../../base/toast';
import { EErrorPath } from '../../../data/errors/errorTypes';
import { useTranslation } from '../../../i18n/useTranslation';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';
import { getBrazeProductActionEventProperties } from '../../../telemetry/engagement/productProperties';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useCart } from '../cart';
import { priceOf, titleOf, type LineItem } from '../lineItems';
import { useFailureMessage } from '../useFailureMessage';
import { useUndoToast } from '../useUndoToast';

/** Takes a piece out of the bag, notifies the customer, and offers to put it back. */
export const useRemoval = () => {
  const { t } = useTranslation();
  const { cart, deleteItemsFromCart, undoDeleteItemsFromCart } = useCart();
  const { addNotification, withdrawReports } = useNotification();
  const { sendBrazeEvent } = useBraze();
  const describeFailure = useFailureMessage(EErrorPath.CART);
  const showUndoToast = useUndoToast();
  const currency = cart?.currency ?? '';

  const report = (item: LineItem, success: SuccessState, errorMessage?: string) => {
    void logAppEvent(
      EventType.RemoveFromCart,
      item.name,
      item.size.sku,
      item.brand?.id,
      item.category?.id,
      currency,
      priceOf(item),
      item.size.displaySizeName,
      success,
      errorMessage,
    );
  };

  const reportToBraze = (item: LineItem, errorMessage?: string) =>
    sendBrazeEvent({
      name: BrazeEventName.removeFromCart,
      properties: {
        ...getBrazeProductActionEventProperties(item, currency),
        [BrazePropertyKeys.Success]: errorMessage === undefined,
        ...(errorMessage !== undefined && { [BrazePropertyKeys.ErrorMessage]: errorMessage }),
      },
    });

  const showFailure = (error: unknown) => {
    const { message, englishMessage } = describeFailure(error);
    addNotification(NotificationsKey.CART, {
      variant: Variant.ERROR,
      position: Position.TOP,
      message,
      ctaTitle: t('toast.dismiss'),
    });
    return englishMessage;
  };

  return async (item: LineItem, swiped: boolean) => {
    if (swiped) {
      void logAppEvent(EventType.RemoveFromCartSwiped, {
        is_sale: item.isSale,
        is_private_sale: item.isPrivateSale,
        item_brand: item.brand?.id,
        item_category: item.category?.id,
        currency,
        value: priceOf(item),
      });
    }
    withdrawReports();
    const changedCart = await deleteItemsFromCart(item, (_, error) => {
      const message = showFailure(error);
      report(item, SuccessState.FAIL, message);
      reportToBraze(item, message);
      logFailure('deleteItemsFromCart threw an unhandled error', error, {
        phase: ELogsPhase.CART,
        path: ELogsPath.DeleteItemsFromCart,
      });
    });
    if (!changedCart) return;
    showUndoToast(
      t('bag.deleteItem', { item: titleOf(item) }),
      () => void undoDeleteItemsFromCart(item, (_, error) => void showFailure(error)),
    );
    if (!swiped) report(item, SuccessState.SUCCESS);
    reportToBraze(item);
  };
};
