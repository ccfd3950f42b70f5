/*
 * Turns what happens on the wishlist into events for two receivers: the app's analytics log and
 * Braze. A view is one event for each of them. An action on several pieces is a single log entry
 * with joined values, but a separate Braze event for every piece.
 */
import { precisionRound } from '../../base/numbers';
import type { GetWishListQuery } from '../../data/commerce/generated';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../telemetry/analytics/parameterValues';
import { type BrazeEvent, useBraze } from '../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../telemetry/engagement/brazeNames';
import { getBrazeProductActionEventProperties } from '../../telemetry/engagement/productProperties';
import { priceOf, withoutNulls, type LineItem } from '../bag/lineItems';
import { EWishlistAction } from './deleteFromWishlist';

/**
 * This table and the next have to cover the same actions, because `reportAction` looks up each
 * action in both.
 */
const analyticsEvents = {
  [EWishlistAction.REMOVE]: EventType.RemovedFromWishlist,
  [EWishlistAction.MOVE_TO_CART]: EventType.MovedToBag,
} as const;
const brazeEvents = {
  [EWishlistAction.REMOVE]: BrazeEventName.removedFromWishlist,
  [EWishlistAction.MOVE_TO_CART]: BrazeEventName.movedToBag,
} as const;

/** Reports the wishlist to analytics and the engagement platform. */
export const useWishlistAnalytics = (currency: string | undefined) => {
  const { sendBrazeEvent } = useBraze();

  return {
    // If the answer holds no wishlist, the log gets no count, which keeps this case apart from an
    // empty wishlist with a count of 0. Braze gets a quantity of 0 in both cases.
    reportView: ({ getWishList }: GetWishListQuery) => {
      const wishes = withoutNulls(getWishList?.items);
      const ids = wishes.map(({ id }) => id).join(',');
      void logAppEvent(EventType.WishlistViewed, {
        count: getWishList ? wishes.length : undefined,
        lineIds: ids,
      });
      // The joined lists share one order: the second sku belongs to the second id and the second
      // size.
      const event: BrazeEvent = {
        name: BrazeEventName.wishlistViewed,
        properties: {
          [BrazePropertyKeys.Quantity]: wishes.length,
          [BrazePropertyKeys.ItemIds]: ids,
          [BrazePropertyKeys.ItemVariants]: wishes.map(({ size }) => size.sku).join(','),
          [BrazePropertyKeys.ItemSizes]: wishes.map(({ size }) => size.displaySizeName).join(','),
        },
      };
      sendBrazeEvent(event);
    },

    // Removing 3 pieces makes 1 log entry and 3 Braze events. Failed attempts are sent as well,
    // marked by `hasWorked`.
    reportAction: (items: readonly LineItem[], action: EWishlistAction, hasWorked: boolean) => {
      // A missing value leaves an empty place instead of being skipped, so positions still match
      // across the fields: brands 5, none and 8 give "5,,8".
      const join = (read: (item: LineItem) => string | number | undefined) =>
        items.map((item) => read(item) ?? '').join(',');
      // `value` is the total of all the pieces. It is rounded because sums of decimal fractions
      // can be slightly off, as 0.1 + 0.2 is in JavaScript. `currency` is that of the bag, and
      // undefined while there is no bag.
      void logAppEvent(analyticsEvents[action], {
        gender: join(({ gender }) => gender),
        brandId: join(({ brand }) => brand?.id),
        categoryId: join(({ category }) => category?.id),
        sku: join(({ size }) => size.sku),
        name: join(({ name }) => name),
        sizeName: join(({ size }) => size.displaySizeName),
        currency,
        value: precisionRound(
          items.reduce((sum, item) => sum + priceOf(item), 0),
          2,
        ),
        success: hasWorked ? SuccessState.SUCCESS : SuccessState.FAIL,
      });
      items.forEach((item) =>
        sendBrazeEvent({
          name: brazeEvents[action],
          properties: {
            ...getBrazeProductActionEventProperties(item),
            [BrazePropertyKeys.Success]: hasWorked,
          },
        }),
      );
    },
  };
};
