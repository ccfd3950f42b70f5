import { logFailure } from '../../../base/logs/logFailure';
import { ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { EErrorPath } from '../../../data/errors/errorTypes';
import { useTranslation } from '../../../i18n/useTranslation';
import { useAsyncAction } from '../../../state/useAsyncAction';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';
import { getBrazeProductActionEventProperties } from '../../../telemetry/engagement/productProperties';
import { useCart } from '../cart';
import { priceOf, titleOf, type LineItem } from '../lineItems';
import { bagToastPlacement, useItemErrorToast } from '../useItemErrorToast';
import { useUndoToast } from '../useUndoToast';

/** Removes a piece from the bag, and shows a toast with an undo button. */
export const useRemoval = () => {
  const { t } = useTranslation();
  const { cart, deleteItemsFromCart, undoDeleteItemsFromCart } = useCart();
  const { sendBrazeEvent } = useBraze();
  const failures = useItemErrorToast(EErrorPath.CART);
  const showUndoToast = useUndoToast();
  const currency = cart?.currency ?? '';

  const report = (item: LineItem, success: SuccessState, errorMessage?: string) => {
    void logAppEvent(EventType.RemoveFromCart, {
      name: item.name,
      sku: item.size.sku,
      brandId: item.brand?.id,
      categoryId: item.category?.id,
      currency,
      price: priceOf(item),
      sizeName: item.size.displaySizeName,
      success,
      errorMessage,
    });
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

  const reportSuccess = (item: LineItem, swiped: boolean) => {
    if (!swiped) report(item, SuccessState.SUCCESS);
    reportToBraze(item);
  };

  const { run: undo } = useAsyncAction({
    send: undoDeleteItemsFromCart,
    onFailure: (failure, isStillOnScreen, item) =>
      failures.show(failure, {
        place: isStillOnScreen && bagToastPlacement,
        names: [titleOf(item)],
        isAddition: true,
      }),
  });
  const { run: remove } = useAsyncAction({
    send: (item: LineItem, _swiped: boolean) => deleteItemsFromCart(item),
    onDone: (changedCart, item, swiped) => {
      if (!changedCart) return;
      reportSuccess(item, swiped);
      showUndoToast(t('bag.deleteItem', { item: titleOf(item) }), () => void undo(item));
    },
    onDoneAway: (changedCart, item, swiped) => changedCart && reportSuccess(item, swiped),
    onFailure: (failure, isStillOnScreen, item) => {
      const { englishMessage } = failures.describe(failure);
      report(item, SuccessState.FAIL, englishMessage);
      reportToBraze(item, englishMessage);
      logFailure('deleteItemsFromCart threw an unhandled error', failure, {
        phase: ELogsPhase.CART,
        path: ELogsPath.DeleteItemsFromCart,
      });
      failures.show(failure, {
        place: isStillOnScreen && bagToastPlacement,
        names: [titleOf(item)],
        action: t('bag.removeActionTitle'),
      });
    },
  });

  return (item: LineItem, swiped: boolean) => {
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
    return remove(item, swiped);
  };
};
