/*
 * Turns presses, moves and undos of a bag piece into events for two receivers. A press goes to app
 * analytics alone, while the outcome of a move or an undo also goes to Braze. The reports share
 * the currency of the current bag, and nothing here waits for a log call to finish.
 */
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';
import { getBrazeProductActionEventProperties } from '../../../telemetry/engagement/productProperties';
import { useCart } from '../cart';
import { priceOf, type LineItem } from '../lineItems';

/** Reports moves between the bag and the wishlist to analytics and the engagement platform. */
export const useMoveAnalytics = () => {
  const { cart } = useCart();
  const { sendBrazeEvent } = useBraze();
  // The currency is an empty string until the bag has been loaded, so the events can still be sent
  // without one.
  const currency = cart?.currency ?? '';

  // The part that the move and undo events have in common. Brand and category may be missing on a
  // piece, and their ids are then undefined.
  const describe = ({ gender, brand, category, size, name }: LineItem) => ({
    gender,
    brandId: brand?.id,
    categoryId: category?.id,
    sku: size.sku,
    name,
    sizeName: size.displaySizeName,
  });

  const tellBraze = (
    name: typeof BrazeEventName.movedToWishlist | typeof BrazeEventName.movedToBag,
    item: LineItem,
    success: boolean,
  ) =>
    sendBrazeEvent({
      name,
      properties: {
        ...getBrazeProductActionEventProperties(item),
        [BrazePropertyKeys.Currency]: currency,
        [BrazePropertyKeys.Success]: success,
      },
    });

  return {
    // The press is reported before its outcome is known, so a guest who never logs in is counted
    // too.
    reportPress: (item: LineItem, swiped: boolean) =>
      void logAppEvent(
        swiped ? EventType.CartMoveToWishlistSwiped : EventType.CartMoveToWishlistClicked,
        {
          is_sale: item.isSale,
          is_private_sale: item.isPrivateSale,
          item_brand: item.brand?.id,
          item_category: item.category?.id,
          currency,
          value: priceOf(item),
        },
      ),
    reportMove: (item: LineItem, hasMoved: boolean) => {
      // Despite its name, the second event reports every failed move, whatever the reason.
      void logAppEvent(
        hasMoved ? EventType.MovedToWishlist : EventType.ItemAlreadyExistsInWishlist,
        {
          ...describe(item),
          success: SuccessState.SUCCESS,
          price: hasMoved ? priceOf(item) : undefined,
          currency: hasMoved ? currency : undefined,
        },
      );
      // Braze gets one event name for both outcomes and tells them apart by the success property.
      tellBraze(BrazeEventName.movedToWishlist, item, hasMoved);
    },
    // Unlike a move, an undo uses a single analytics event for both outcomes and sends the price
    // and currency even when it failed.
    reportUndo: (item: LineItem, hasMoved: boolean) => {
      const success = hasMoved ? SuccessState.SUCCESS : SuccessState.FAIL;
      void logAppEvent(EventType.MovedToBag, {
        ...describe(item),
        currency,
        value: priceOf(item),
        success,
      });
      tellBraze(BrazeEventName.movedToBag, item, hasMoved);
    },
  };
};
