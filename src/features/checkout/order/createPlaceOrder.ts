import type { ConfirmOrderInput, ConfirmOrderMutation } from '../../../data/commerce/generated';
import { isOutcomeUnknown } from '../../../data/errors/unknownOutcome';
import { getLoadFailureKey } from '../../../data/errors/lostConnection';
import { network } from '../../../platform/network';
import { quietly } from '../../../platform/quietly';
import { NotificationsKey } from '../../../state/notificationChannels';
import { getOrderInputCommissionIdsV2 } from '../../../telemetry/affiliate';
import { timings } from '../../../ui/timings';
import type { Outcome, PaymentRoad } from '../../payments/paymentRoad';
import type { CheckoutState, SuccessResponse } from '../checkoutState';
import { OrderInputBuilder } from '../orderInputBuilder';
import { isAddressOutdated } from './addresses';
import { handlePlaceOrderPressResponse } from './completeOrder';
import { createAttemptedOrder } from './createAttemptedOrder';
import type { OrderHandlers } from './createOrderHandlers';
import type { OrderHolder } from './createOrderHolder';
import { isDraftCurrent, isSameOrder } from './draftRequests';
import { findHiddenError } from './orderForm';
import { readAddresses } from './readAddresses';

type End =
  { outcome: 'placed'; response: SuccessResponse } | { outcome: Exclude<Outcome, 'placed'> };

/** The shop was asked for an order, and its answer never came. */
class UnknownEnd extends Error {}

/** The shop still waits for something; any other success response is an order, also one without `order`. */
const isOrder = (
  response: SuccessResponse | null | undefined,
  statuses?: readonly string[],
): response is SuccessResponse =>
  Boolean(response) &&
  !response?.status?.startsWith('requires') &&
  (!statuses || statuses.includes(response?.status ?? ''));

/** Neither a sheet that doesn't close nor a book that isn't told holds anybody up. */
const orInTime = (closed: Promise<void>) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, timings.time3000);
    void closed.then(() => {
      clearTimeout(timer);
      resolve();
    });
  });

/**
 * The one gate to an order, for every way of paying: one attempt at a time, from the press until it
 * has settled. Nothing is sent again once the shop may have acted on it.
 */
export function createPlaceOrder(
  holder: OrderHolder,
  handlers: OrderHandlers,
  checkout: () => CheckoutState,
) {
  const { attempted, beginSending, mayHaveActed } = createAttemptedOrder(holder, checkout);

  /** The shop's newest word on what the customer sees. */
  async function isDraftReady(): Promise<boolean> {
    const seen = holder.order();
    if (isDraftCurrent(seen)) return true;
    if (!seen.values.skus?.length) {
      holder.report({ type: 'goToBag' });
      return false;
    }
    if (!seen.isAwaited) holder.dispatch({ type: 'draftNeeded', isNew: false, isTold: true });
    await holder.draftSettled();
    const renewed = holder.order();
    if (!isDraftCurrent(renewed) || !seen.draft) return false;
    if (isSameOrder(seen, renewed)) return true;
    holder.report({ type: 'toast', message: 'checkout.dutyTaxChangeMessage' });
    return false;
  }

  async function isFormValid(): Promise<boolean> {
    const errors = await holder.checkForm();
    const hidden = errors && findHiddenError(errors);
    if (hidden) holder.report({ type: 'toast', message: hidden });
    return !errors;
  }

  /** Without a connection nothing has been ordered yet, and the customer may simply try again. */
  async function isConnected(): Promise<boolean> {
    const { isConnected } = await network.state().catch(() => ({ isConnected: true }));
    if (!isConnected) holder.report({ type: 'toast', message: 'error.noInternetConnection' });
    return isConnected;
  }

  /** Nothing goes to an address that has left the book meanwhile, here or elsewhere. */
  async function isAddressKept(showsLoading: boolean): Promise<boolean> {
    let facts = holder.facts();
    holder.setProgress({ loadingPlaceOrder: showsLoading });
    const read = readAddresses(facts.customerId).then((addresses) => {
      if (addresses) facts = { ...facts, addresses };
    });
    await orInTime(read);
    holder.setProgress({ loadingPlaceOrder: false });
    return !isAddressOutdated(holder.order(), facts);
  }

  async function send<Answer>(road: PaymentRoad<Answer>) {
    const commissionParams = await getOrderInputCommissionIdsV2();
    const {
      creditCardType: _type,
      creditCardNumber: _number,
      creditCardLastDigits: _digits,
      ...values
    } = holder.order().values;
    if (!road.showsLoadingItself) holder.setProgress({ loadingPlaceOrder: true });
    try {
      return await road.send(new OrderInputBuilder(values, commissionParams), attempted);
    } finally {
      holder.setProgress({ loadingPlaceOrder: false });
    }
  }

  /** Gives nothing when the refusal was handled without an order. */
  async function place<Answer>(road: PaymentRoad<Answer>): Promise<Answer | undefined> {
    beginSending();
    try {
      return handlers.checkForNullResponse(await send(road));
    } catch (error) {
      if (mayHaveActed() && isOutcomeUnknown(error)) {
        if (!road.opensPayment) throw new UnknownEnd();
        holder.report({ type: 'toast', message: getLoadFailureKey(error) });
        throw error;
      }
      road.report?.({ step: 'placing', error }, attempted);
      return attempted.flags.isMobileCheckoutEnhancedErrorsEnabled
        ? handlers.handlePlaceOrderEnhancedErrors(error, () => place(road))
        : handlers.handlePlaceOrderError(error);
    }
  }

  async function confirm<Answer>(
    road: PaymentRoad<Answer>,
    request: ConfirmOrderInput,
  ): Promise<End> {
    let answer: ConfirmOrderMutation | undefined;
    try {
      answer = await handlers.handleConfirmOrder(request, !road.confirmsQuietly);
    } catch (error) {
      if (isOutcomeUnknown(error)) throw new UnknownEnd();
      road.report?.({ step: 'confirming', error }, attempted);
      await (attempted.flags.isMobileCheckoutEnhancedErrorsEnabled
        ? handlers.handleConfirmOrderEnhancedErrors(error)
        : handlers.handlePlaceOrderError(error));
      return { outcome: 'refused' };
    }
    const response = answer?.confirmOrder?.successResponse;
    if (isOrder(response, road.orderStatuses)) return { outcome: 'placed', response };
    road.report?.({ step: 'confirming', result: answer?.confirmOrder }, attempted);
    return { outcome: 'refused' };
  }

  async function attempt<Answer>(road: PaymentRoad<Answer>): Promise<End> {
    // What these find is shown where it is missing.
    if (!(await isDraftReady()) || !(await isFormValid())) return { outcome: 'given up' };
    if (!(await isConnected())) return { outcome: 'refused' };
    const { timers } = holder.services();
    timers.setTotalAttempts(timers.totalAttempts + 1);

    const brought = await road.prepare?.(attempted);
    if (brought === 'given up') return { outcome: 'given up' };
    if (brought) holder.dispatch({ type: 'filled', values: brought });
    if (!(await isAddressKept(!road.showsLoadingItself))) return { outcome: 'given up' };

    const answer = await place(road);
    if (answer === undefined) return { outcome: 'refused' };
    if (road.placeOrderEvent === 'when sent') handlers.logPlaceOrderEvent();

    const end = await road.finish(answer, attempted);
    if (end === 'given up' || end === 'unknown') return { outcome: end };
    if ('confirm' in end) return confirm(road, end.confirm);
    return isOrder(end.placed)
      ? { outcome: 'placed', response: end.placed }
      : { outcome: 'refused' };
  }

  async function settle<Answer>(road: PaymentRoad<Answer>, end: End, hasBeenTold: boolean) {
    const { outcome } = end;
    await orInTime(quietly(() => road.close?.(outcome, attempted)));

    if (outcome === 'placed') {
      const { deliveryMethod } = checkout();
      if (road.placeOrderEvent === 'when placed') void quietly(handlers.logPlaceOrderEvent);
      void handlers.handlePlaceOrderSuccess(end.response);
      handlePlaceOrderPressResponse(end.response, deliveryMethod);
    }
    if (outcome === 'unknown') {
      const channel = NotificationsKey.GLOBAL;
      holder.report({ type: 'toast', channel, message: 'error.postAuthGetOrderError' });
      holder.report({ type: 'goToBag' });
    }
    if (outcome === 'refused' && !hasBeenTold) {
      holder.report({ type: 'toast', message: 'error.internalError' });
    }
  }

  return async function placeOrder<Answer>(road: PaymentRoad<Answer>): Promise<void> {
    if (holder.order().isAttempted) return;
    holder.dispatch({ type: 'attemptOpened' });
    handlers.beginAttempt();
    const toldBefore = holder.toastsShown();
    let end: End = { outcome: 'refused' };
    try {
      end = await attempt(road).catch((error: unknown) => ({
        // What the shop refused has been told where it was judged.
        outcome: error instanceof UnknownEnd ? ('unknown' as const) : ('refused' as const),
      }));
      await settle(road, end, holder.toastsShown() > toldBefore);
    } finally {
      holder.dispatch({ type: 'attemptSettled', mayBeOrdered: end.outcome === 'unknown' });
    }
  };
}
