import { EAppSyncErrorType } from '../../../base/enums';
import { withTimeout } from '../../../base/withTimeout';
import type { StartedPayment } from '../../../base/storage/storedValues';
import { EErrorTypes } from '../../../data/errors/errorTypes';
import { PlaceOrderErrorTypes } from '../../../data/errors/orderErrors';
import { serverErrorsOf } from '../../../data/errors/serverErrors';
import { isOutcomeUnknown } from '../../../data/errors/unknownOutcome';
import { network } from '../../../platform/network';
import { ignoreErrors } from '../../../platform/ignoreErrors';
import { timings } from '../../../ui/timings';
import { readAddressBook } from '../../addresses/addressBook';
import { forgetDraft } from '../startedPayments';
import { isAddressOutdated } from './addresses';
import type { OrderHolder } from './createOrderHolder';
import { sendDraft } from './draftMutations';
import { buildDraftOrderInput, isDraftCurrent } from './draftRequests';
import { isPriceSeen, getPriceKey } from './order';
import { findHiddenError } from './orderForm';

/** By these the shop has not looked at a draft. One whose payment is worked on is locked. */
const saysNothingOfDraft: readonly (string | undefined)[] = [
  undefined,
  PlaceOrderErrorTypes.CANNOT_LOCK_RESOURCE,
  EErrorTypes.TOO_MANY_REQUEST,
  EAppSyncErrorType.MAINTENANCE,
];

/** What must hold before anybody pays. Each check notifies the customer of what is wrong. */
export function createOrderChecks(holder: OrderHolder) {
  /** Whether the shop's newest price is the one that the customer has had the time to read. */
  async function isPriceAgreed(): Promise<boolean> {
    const pressed = holder.order();
    // No price is that of a destination which is missing, and the form says that it is.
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
    // Taps right behind the one that found a new price order nothing, either. Whoever presses at once in a
    // checkout that has just opened waits until its price has been in sight for long enough.
    if (order.priceSeen === undefined) await holder.priceSettled();
    return isPriceSeen(holder.order());
  }

  async function isFormValid(): Promise<boolean> {
    const errors = await holder.checkForm();
    const hidden = errors && findHiddenError(errors);
    if (hidden) holder.report({ type: 'toast', message: hidden });
    return !errors;
  }

  /** Without a connection nothing has been ordered yet, and the customer may simply try again. */
  async function isConnected(): Promise<boolean> {
    const { isConnected } = await network.state();
    if (!isConnected) holder.report({ type: 'toast', message: 'error.noInternetConnection' });
    return isConnected;
  }

  /** Nothing goes to an address that was deleted meanwhile, here or elsewhere. */
  async function isAddressKept(): Promise<boolean> {
    let facts = holder.facts();
    const read = readAddressBook(facts.customerId).then((addresses) => {
      facts = { ...facts, addresses };
    });
    await ignoreErrors(() => withTimeout(read, timings.time3000));
    return !isAddressOutdated(holder.order(), facts);
  }

  /**
   * Whether a payment that was started before has passed since, with pieces that are in this order, too. Fails when
   * the shop can't say.
   */
  async function isOrderedMeanwhile(): Promise<boolean> {
    const { values } = holder.order();
    const { startedPayments, ...facts } = holder.facts();
    const input = buildDraftOrderInput(values, facts);
    const isGone = async ({ isRead, draft }: StartedPayment) => {
      // There is no draft to ask about, but something to read.
      if (!draft) return !isRead;
      const isShared = draft.input.skus.some((sku) => input?.skus.includes(sku));
      // The draft of the same bag is the one that is ordered now.
      if (!input || !isShared || draft.id === values.draftOrderId) return false;
      try {
        // A change is the only question that the shop answers about a draft, so it is changed to what it is.
        const made = draft.input.shippingAddress ? draft.input : input;
        await sendDraft({ id: draft.id, input: made });
        return false;
      } catch (error) {
        const [{ errorType } = {}] = serverErrorsOf(error);
        if (isOutcomeUnknown(error) || saysNothingOfDraft.includes(errorType)) throw error;
        if (errorType !== PlaceOrderErrorTypes.DRAFT_ORDER_NOT_FOUND) return false;
        void forgetDraft(draft.id);
        return true;
      }
    };
    const own = startedPayments.filter(({ customerId }) => customerId === facts.customerId);
    return (await Promise.all(own.map(isGone))).includes(true);
  }

  return { isPriceAgreed, isFormValid, isConnected, isAddressKept, isOrderedMeanwhile };
}
