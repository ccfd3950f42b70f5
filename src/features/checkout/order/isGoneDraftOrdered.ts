import type { FeatureFlagValues } from '../../../base/settings/featureFlagTable';
import { PlaceOrderErrorTypes } from '../../../data/errors/orderErrors';
import { serverErrorsOf } from '../../../data/errors/serverErrors';
import { clock } from '../../../platform/clock';
import { readCart } from '../../bag/cartRequests';
import { readLatestOrders } from '../../orders/readLatestOrders';
import type { StartedPayment } from '../parseStartedPayment';
import { forgetDraft } from '../startedPayments';
import type { Facts } from './order';

const MINUTE = 60 * 1000;

/** An order may appear in the history so much later. */
const HISTORY_DELAY = 60 * MINUTE;

/** The clocks of the phone and the server may differ by so much. */
const CLOCK_DIFFERENCE = 5 * MINUTE;

/**
 * If the bag is gone, too, an order that is older than the payment counts for so long. The phone's clock may be
 * wrong, and an earlier payment for the same draft may have gone through.
 */
const DAY = 24 * 60 * MINUTE;

export const isDraftGone = (failure: unknown) =>
  serverErrorsOf(failure)[0]?.errorType === PlaceOrderErrorTypes.DRAFT_ORDER_NOT_FOUND;

type OrderList = Awaited<ReturnType<typeof readLatestOrders>>;

/**
 * Whether the order history has, or may have, the draft's items since the payment. The shop may have split them
 * into several orders.
 */
function isInHistory(
  { since, draft }: StartedPayment,
  { collection, meta }: OrderList,
  tolerance: number,
) {
  // An order without a readable date may be a new one.
  const isEarlier = (date: string | null) => Date.parse(date ?? '') < since - tolerance;
  const recent = collection.filter(({ orderDate }) => !isEarlier(orderDate));
  const isContinued = recent.length === collection.length && meta.page < meta.totalPages;
  const ordered: readonly object[] = recent.flatMap(({ items }) => (items.length ? items : [{}]));
  const isOrdered = (sku: string) =>
    ordered.some((item) => !('sku' in item) || !item.sku || item.sku === sku);
  return isContinued || (ordered.length > 0 && (draft?.input.skus ?? []).every(isOrdered));
}

/**
 * Whether the draft of a started payment has become an order. Call this if the server doesn't know the draft
 * any more: it may also have expired. The answer is stored with the payment.
 *
 * Both the order history and the bag must show that there is no order, because an order uses up its bag at
 * once, but may appear late in the history. If the bag is another one for some other reason, the history
 * decides alone after a while. Without an answer, the draft counts as ordered.
 */
export async function isGoneDraftOrdered(
  payment: StartedPayment,
  { country, languageCode }: Pick<Facts, 'country' | 'languageCode'>,
  flags: FeatureFlagValues,
): Promise<boolean> {
  const { customerId, since, cartToken = '', draft } = payment;
  const isOrdered = await Promise.all([
    readLatestOrders({ customerId, languageCode }, flags),
    readCart({ customerId, languageCode, country, token: cartToken }),
  ])
    .then(([orders, bag]) => {
      const isBagKept = bag.token === cartToken;
      if (isBagKept) return isInHistory(payment, orders, CLOCK_DIFFERENCE);
      return isInHistory(payment, orders, DAY) || clock.now() - since < HISTORY_DELAY;
    })
    .catch(() => true);
  if (draft) await forgetDraft(draft.id, isOrdered);
  return isOrdered;
}
