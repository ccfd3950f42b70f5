import { ELogsAction, ELogsPath } from '../../../base/logs/logNames';
import { withoutEffects } from '../../../base/machine';
import { Variant } from '../../../base/toast';
import type { DraftOrderInput, DraftOrderResponseFragment } from '../../../data/commerce/generated';
import { serverErrorsOf } from '../../../data/errors/serverErrors';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { parseAddressForDraftOrder } from '../addressFormats';
import type { DraftOrder } from '../draftOrderTypes';
import type { OrderFormValues } from '../orderFormValues';
import {
  isPriceSeen,
  withOrderValues,
  type DraftRequest,
  type Facts,
  type Order,
  type OrderEffect,
  type OrderEvent,
  type Step,
} from './order';
import { describeDraftFailure } from './refusals';

/** How often in a row a lost or locked draft is requested again. */
const MAX_RECREATIONS = 3;

/** Undefined if the order has no items: the server can't price it. */
export const buildDraftOrderInput = (
  { skus, shippingAddress, coupon, shippingMethodKeyName }: OrderFormValues,
  { country, languageCode }: Pick<Facts, 'country' | 'languageCode'>,
): DraftOrderInput | undefined =>
  skus?.length
    ? {
        skus: [...skus],
        shippingAddress: shippingAddress
          ? parseAddressForDraftOrder(shippingAddress)
          : { countryCode: country },
        languageCode,
        coupon: coupon || undefined,
        selectedShippingKeyName: shippingMethodKeyName,
        countryCode: country,
      }
    : undefined;

const areEqual = (one: object | undefined, other: object | undefined) =>
  JSON.stringify(one) === JSON.stringify(other);

/** Whether both lists have the same items, in any order. */
export const areSame = (some: readonly string[], others: readonly string[] | undefined) =>
  areEqual([...some].sort(), others && [...others].sort());

/** Whether the draft can be ordered: it must answer the newest request, and have the order's items. */
export const isDraftCurrent = ({
  draft,
  latestRequestNumber,
  answeredRequestNumber,
  draftSkus,
  values,
}: Order): boolean =>
  draft !== undefined &&
  answeredRequestNumber === latestRequestNumber &&
  values.draftOrderId === draft.id &&
  areSame(draftSkus, values.skus);

/** Whether the draft's prices are for the order's current items, address, delivery and promo code. */
export const isPriced = ({ draft, pricedInput, values }: Order, facts: Facts): boolean =>
  draft !== undefined &&
  pricedInput !== undefined &&
  areEqual(pricedInput, buildDraftOrderInput(values, facts));

/**
 * The draft that can be ordered: its prices are the newest, belong to the order's address and delivery, and the
 * customer has seen them.
 */
export const findOrderableDraft = (order: Order, facts: Facts) =>
  order.draft &&
  order.pricedInput &&
  isDraftCurrent(order) &&
  isPriced(order, facts) &&
  isPriceSeen(order)
    ? { id: order.draft.id, input: order.pricedInput }
    : undefined;

/**
 * The draft of an earlier payment for the same items. That payment may still go through, so a second draft
 * could charge the customer twice.
 */
export const findStartedDraft = (skus: readonly string[], { startedPayments, customerId }: Facts) =>
  startedPayments.find(
    (payment) =>
      payment.customerId === customerId && payment.draft && areSame(payment.draft.input.skus, skus),
  )?.draft;

/** Restores the started draft's promo code and delivery method. `chooseAddress` restores its address. */
export function returnToStartedDraft(order: Order, facts: Facts): Order {
  const { input } = findStartedDraft(order.values.skus ?? [], facts) ?? {};
  if (!input?.shippingAddress) return order;
  return withOrderValues(order, {
    coupon: input.coupon ?? undefined,
    shippingAddress: undefined,
    shippingMethodKeyName: input.selectedShippingKeyName ?? undefined,
  });
}

export type DraftRequestOptions = Pick<DraftRequest, 'isLogged' | 'isRepeated'>;

export function requestDraft(order: Order, facts: Facts, draftRequest: DraftRequestOptions): Step {
  const input = buildDraftOrderInput(order.values, facts);
  if (!input) return withoutEffects(order);
  const started = findStartedDraft(input.skus, facts);
  if (!order.values.shippingAddress && started?.input.shippingAddress) {
    // Keep the address of the earlier payment, which can still go through.
    input.shippingAddress = started.input.shippingAddress;
  }
  // `UpdateOrder` can't change the items, so other items need a new draft.
  const id = started?.id ?? (isDraftCurrent(order) ? order.draft?.id : undefined);
  return send(order, { id, input, ...draftRequest });
}

function send(order: Order, request: Omit<DraftRequest, 'number'>): Step {
  const number = order.latestRequestNumber + 1;
  const { isRepeated = false } = request;
  return {
    state: { ...order, latestRequestNumber: number, isAwaited: true, isRepeated },
    effects: [{ type: 'requestDraft', request: { ...request, number } }],
  };
}

/** Removes the draft's id from the order, and ignores answers to earlier requests. */
export const dropDraft = (order: Order): Order => ({
  ...withOrderValues(order, { draftOrderId: undefined }),
  latestRequestNumber: order.latestRequestNumber + 1,
  isAwaited: false,
});

/** Closes the checkout: the order loses its `skus` and its draft id, but keeps the customer's choices. */
export const leave = (order: Order): Order => ({
  ...withOrderValues(dropDraft(order), { skus: undefined, cartToken: undefined }),
  bag: undefined,
  failure: undefined,
});

const isOvertaken = ({ isAwaited, latestRequestNumber }: Order, { number }: DraftRequest) =>
  !isAwaited || latestRequestNumber !== number;

/** Selects the server's delivery, or else the customer's choice, or else the first offer. */
function followDelivery(order: Order, { shipping }: DraftOrder): Order {
  const { shippingMethodKeyName: wanted } = order.values;
  const offers = shipping.offers ?? [];
  const find = (key: string | null | undefined) =>
    offers.find(({ methodKeyName }) => methodKeyName === key);
  const offer = find(shipping.selectedOfferKeyName ?? wanted) ?? offers[0];
  if (!offer) return order;
  return {
    ...withOrderValues(order, { shippingMethodKeyName: offer.methodKeyName }),
    shippingTotal: offer.price ?? 0,
  };
}

export function takeDraft(
  order: Order,
  request: DraftRequest,
  response: DraftOrderResponseFragment,
  facts: Facts,
): Step {
  if (isOvertaken(order, request)) return withoutEffects(order);
  const { input, isLogged } = request;
  const draft: DraftOrder = {
    ...response,
    coupon: response.coupon && {
      ...response.coupon,
      ...(input.coupon && { code: input.coupon }),
    },
    selectedShippingAddress: input.shippingAddress,
  };
  const items = draft.subOrders?.flatMap((subOrder) => subOrder.items);
  const taken: Order = {
    ...withOrderValues(order, {
      draftOrderId: draft.id,
      // A promo code that the server hasn't applied is removed.
      ...(draft.coupon?.applied === false && { coupon: undefined }),
    }),
    draft,
    allItems: items ?? order.allItems,
    draftSkus: input.skus,
    answeredRequestNumber: request.number,
    isAwaited: false,
    failure: undefined,
    recreations: 0,
    removals: 0,
  };
  const followed = followDelivery(taken, draft);
  return {
    state: { ...followed, pricedInput: buildDraftOrderInput(followed.values, facts) },
    effects: isLogged ? [{ type: 'logDraft', request, draft, itemCount: items?.length ?? 0 }] : [],
  };
}

/**
 * Called when a request for prices has failed. Removes prices that are for another address, and restores the
 * last promo code that the server has priced.
 */
function dropUnconfirmedPrices(order: Order, { input }: DraftRequest, failure: unknown): Order {
  const { draft, pricedInput, values } = order;
  const isOfSamePlace = areEqual(draft?.selectedShippingAddress, input.shippingAddress);
  return {
    ...withOrderValues(order, {
      coupon: pricedInput ? (pricedInput.coupon ?? undefined) : values.coupon,
    }),
    ...(!isOfSamePlace && { draft: undefined, allItems: undefined, pricedInput: undefined }),
    recreations: 0,
    failure,
  };
}

const backToBag: OrderEffect = { type: 'goToBag' };

/** Handles a draft request that was refused or not answered. */
export function recoverDraft(
  order: Order,
  { request, failure, isOrdered }: Extract<OrderEvent, { type: 'refused' }>,
  facts: Facts,
): Step {
  if (isOvertaken(order, request)) return withoutEffects(order);
  const [error] = serverErrorsOf(failure);
  const errorType = error?.errorType;
  const log = (message: string, action: ELogsAction): OrderEffect => ({
    type: 'log',
    level: 'info',
    message,
    path: request.id ? ELogsPath.UpdateOrder : ELogsPath.DraftOrder,
    action,
    errorType,
  });
  const toBag = log('Draft Order requires cart sanitization', ELogsAction.CartSanitization);
  const logged: readonly OrderEffect[] = request.isLogged
    ? [{ type: 'logDraft', request, itemCount: request.input.skus.length, error }]
    : [];
  const waiting: Order = { ...order, isAwaited: false, failure: undefined };
  const startedId = facts.startedPayments.find(({ draft }) => draft?.id === request.id)?.draft?.id;
  const recreate = (from: Order, input: DraftOrderInput, isRepeated = false) =>
    send(from, { id: startedId, input, isLogged: false, isRepeated });

  if (isOrdered) return { state: leave(waiting), effects: [{ type: 'mayBeOrdered' }, ...logged] };

  const removed = Array.isArray(error?.errorInfo?.skus) ? error.errorInfo.skus : [];
  const isAboutSkus =
    errorType === 'IncompleteFulfillmentPlan' ||
    errorType === 'SkuNotFound' ||
    errorType === 'ProductsRestricted';
  if (isAboutSkus && removed.length > 0) {
    const skus = removeErrorSkusFromOrder(request.input.skus, removed);
    const removals = order.removals + 1;
    const toast: OrderEffect = {
      type: 'toast',
      channel: NotificationsKey.GLOBAL,
      variant: Variant.CONFIRMATION,
      message: 'bag.sanitizedItems',
    };
    // Without the removed items, the order may have a started draft already. The checkout finds it if the
    // customer opens it again.
    const isStarted = startedId !== undefined || findStartedDraft(skus, facts) !== undefined;
    if (isStarted || removals > facts.maxDraftRetries || skus.length === 0) {
      return { state: { ...waiting, removals: 0 }, effects: [toBag, backToBag, toast, ...logged] };
    }
    const next = recreate(withOrderValues({ ...waiting, removals }, { skus }), {
      ...request.input,
      skus,
    });
    const recreated = 'Recreating draft order after removing invalid skus';
    return {
      state: next.state,
      effects: [...next.effects, log(recreated, ELogsAction.DraftOrderReset), toast, ...logged],
    };
  }

  if (errorType === 'AllOrderItemsRemoved') {
    return { state: waiting, effects: [toBag, backToBag, ...logged] };
  }

  const isGone = errorType === 'DraftOrderNotFound' || errorType === 'CannotLockResource';
  if (isGone && order.recreations < MAX_RECREATIONS) {
    const recreations = order.recreations + 1;
    const next = recreate({ ...order, recreations }, request.input, request.isRepeated);
    return { state: next.state, effects: [...next.effects, ...logged] };
  }

  const unpriced = dropUnconfirmedPrices(waiting, request, failure);
  // A customer who has pressed the pay button meanwhile needs the reason.
  if (request.isRepeated && !order.isPlacingOrder) return withoutEffects(unpriced);
  const toast: OrderEffect = {
    type: 'toast',
    ...describeDraftFailure(failure),
    button: 'toast.retry',
    asksAgain: true,
  };
  // Show no toast if the screen itself shows the error, next to the promo code or in place of the prices.
  const isSaidInPlace =
    unpriced.values.coupon !== order.values.coupon || !isPriced(unpriced, facts);
  return {
    state: unpriced,
    effects: [
      log('Draft Order unhandle error', ELogsAction.Alert),
      ...(isSaidInPlace ? [] : [toast]),
      ...logged,
    ],
  };
}

const removeErrorSkusFromOrder = (skus: readonly string[], refused: readonly unknown[]) =>
  skus.filter((sku) => !refused.includes(sku));
