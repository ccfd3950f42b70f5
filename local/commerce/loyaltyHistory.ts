import { DAY } from '../data/clock';
import { findCountry } from '../data/prices';
import type { LocalShop } from '../data/types';
import type { Customer } from './commerceState';
import { pointsFor } from './loyaltyPoints';
import { dateIn, textIn } from './texts';

const PENDING_DAYS = 30;

/** The points of each order. They are pending until the order can't be returned any more. */
export const historyOf = (shop: LocalShop, { orders }: Customer, languageCode: string) =>
  orders
    .filter(({ status }) => status !== 'cancelled')
    .map((order) => {
      const isPending = shop.clock.now() - order.placedAt < PENDING_DAYS * DAY;
      return {
        type: order.isStoreOrder ? 'STORE' : 'WEB',
        id: String(order.id),
        invoiceId: `K${order.id}`,
        orderCreationDate: dateIn(languageCode, order.placedAt, 'short'),
        points: pointsFor(
          order.lines.filter(({ returnAuthorization }) => !returnAuthorization),
          order.coupon,
          findCountry(shop, order.country).currency,
        ),
        isPending,
        pendingStatusText: isPending
          ? textIn(languageCode, 'Pending|En attente|保留中|적립 예정|待入账')
          : null,
        inStorePurchaseText: order.isStoreOrder
          ? textIn(
              languageCode,
              'In-store purchase|Achat en boutique|店舗でのご購入|매장 구매|门店购买',
            )
          : null,
      };
    });
