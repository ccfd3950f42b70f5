import { EAppSyncErrorType } from '../../../base/enums';
import { EErrorTypes } from '../../../data/errors/errorTypes';
import { PlaceOrderErrorTypes } from '../../../data/errors/orderErrors';
import { serverErrorsOf } from '../../../data/errors/serverErrors';
import { isOutcomeUnknown } from '../../../data/errors/unknownOutcome';
import { network } from '../../../platform/network';
import { captureInitiator } from '../../../state/initiator';
import { readAddressBook } from '../../addresses/addressBook';
import type { StartedPayment } from '../parseStartedPayment';
import { isAddressOutdated } from './addresses';
import type { OrderHolder } from './createOrderHolder';
import { sendDraft } from './draftMutations';
import { buildDraftOrderInput, isDraftCurrent } from './draftRequests';
import { isDraftGone, isGoneDraftOrdered } from './isGoneDraftOrdered';
import { isPriceSeen, getPriceKey } from './order';
import { findHiddenError } from './orderForm';
import { reachServer } from './reachServer';

/** These errors don't tell whether the draft still exists. */
const inconclusiveErrors: readonly (string | undefined)[] = [
  undefined,
  PlaceOrderErrorTypes.CANNOT_LOCK_RESOURCE,
  EErrorTypes.TOO_MANY_REQUEST,
  EAppSyncErrorType.MAINTENANCE,
];

/** Some 15 seconds. Nothing was ordered yet, so the customer can press again. */
const ATTEMPTS_BEFORE_ORDER = 4;

/** The checks before an order is placed. */
export function createOrderChecks(holder: OrderHolder) {
  /**
   * Whether the current price has been visible for a second. If the price is outdated, requests a new one
   * first.
   */
  async function isPriceAgreed(): Promise<boolean> {
    const pressed = holder.order();
    // If the address is missing, skip this check: `isFormValid` then shows the error.
    if (pressed.values.skus?.length && !pressed.values.shippingAddress) return true;
    if (!isDraftCurrent(pressed)) {
      if (!pressed.values.skus?.length) {
        holder.report({ type: 'goToBag' });
        return false;
      }
      if (!pressed.isAwaited)
        holder.dispatch({ type: 'draftNeeded', isNew: false, isLogged: true });
      await holder.draftSettled();
    }
    const order = holder.order();
    if (!isDraftCurrent(order)) return false;
    if (isPriceSeen(order) || !pressed.draft) return isPriceSeen(order);
    if (getPriceKey(pressed) !== getPriceKey(order)) {
      holder.report({ type: 'toast', message: 'checkout.dutyTaxChangeMessage' });
      return false;
    }
    // Wait until the first price has been visible for a second. A changed price needs another press.
    if (order.priceSeen === undefined) await holder.priceSettled();
    return isPriceSeen(holder.order());
  }

  async function isFormValid(): Promise<boolean> {
    const errors = await holder.checkForm();
    const hidden = errors && findHiddenError(errors);
    if (hidden) holder.report({ type: 'toast', message: hidden });
    return !errors;
  }

  /** Whether the server answers this query. If not, tells the customer. */
  async function isAnswered(ask: () => Promise<unknown>): Promise<boolean> {
    const { isSameCustomer } = captureInitiator();
    const isReached = await reachServer(ask, ATTEMPTS_BEFORE_ORDER);
    if (!isReached && isSameCustomer())
      holder.report({ type: 'toast', message: 'error.noInternetConnection' });
    return isReached;
  }

  /** Checks the connection before the order is sent. A failed request could leave the outcome unknown. */
  async function isConnected(): Promise<boolean> {
    const { isConnected } = await network.state();
    if (!isConnected) holder.report({ type: 'toast', message: 'error.noInternetConnection' });
    const { customerId, startedPayments } = holder.facts();
    // `isOrderedMeanwhile` asks about these payments next, and doesn't repeat its questions.
    if (!isConnected || startedPayments.length === 0) return isConnected;
    return isAnswered(() => readAddressBook(customerId));
  }

  /**
   * Whether the order can be sent now: the server must answer, and the order's addresses must be up to date.
   * They may have been deleted or corrected on another device.
   */
  async function isReadyToSend(): Promise<boolean> {
    let facts = holder.facts();
    const readAddresses = async () => {
      const addresses = await readAddressBook(facts.customerId);
      facts = { ...facts, addresses };
    };
    return (await isAnswered(readAddresses)) && !isAddressOutdated(holder.order(), facts);
  }

  /**
   * Whether the customer has to read about an earlier payment before ordering again. Rejects if the server
   * can't tell.
   */
  async function isOrderedMeanwhile(): Promise<boolean> {
    const { startedPayments, ...facts } = holder.facts();
    const input = buildDraftOrderInput(holder.order().values, facts);
    const { isSameCustomer } = captureInitiator();
    const isOrdered = async (payment: StartedPayment) => {
      const { isRead, draft } = payment;
      // Without a draft, it only matters whether the customer has read about this payment.
      if (!draft) return !isRead;
      if (!input || !draft.input.skus.some((sku) => input.skus.includes(sku))) return false;
      try {
        // The server has no query for drafts. An update that changes nothing shows whether the draft still
        // exists.
        const made = draft.input.shippingAddress ? draft.input : input;
        await sendDraft({ id: draft.id, input: made });
        return false;
      } catch (error) {
        const [{ errorType } = {}] = serverErrorsOf(error);
        if (isOutcomeUnknown(error) || inconclusiveErrors.includes(errorType)) throw error;
        if (!isDraftGone(error)) return false;
        if (!isSameCustomer()) throw error;
        return isGoneDraftOrdered(payment, facts, holder.services().flags);
      }
    };
    const own = startedPayments.filter(({ customerId }) => customerId === facts.customerId);
    return (await Promise.all(own.map(isOrdered))).includes(true);
  }

  return { isPriceAgreed, isFormValid, isConnected, isReadyToSend, isOrderedMeanwhile };
}
