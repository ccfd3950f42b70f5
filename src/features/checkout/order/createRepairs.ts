import { ELogsAction, ELogsPath } from '../../../base/logs/logNames';
import type { OrderHolder } from './createOrderHolder';
import { buildDraftOrderInput, isDraftCurrent } from './draftRequests';
import { isPriceRead } from './order';
import type { Repair } from './refusals';

/** What is done about an order that the shop refused. */
export function createRepairs(holder: OrderHolder) {
  // Only one repetition follows from a press.
  let wasPlacedAgain = false;

  const methodNames = () => {
    const { method } = holder.order();
    return { paymentMethod: method?.name, tokenizer: method?.tokenizer?.name };
  };
  const canAskForDraft = () =>
    buildDraftOrderInput(holder.order().values, holder.facts()) !== undefined;

  function tellMissingInput() {
    holder.report({
      type: 'log',
      level: 'info',
      message: 'Could not build draftOrder input',
      path: ELogsPath.PlaceOrder,
      action: ELogsAction.BuildDraftOrderInputOnPlaceOrderRetry,
    });
    holder.report({ type: 'toast', message: 'error.internalError', button: 'toast.retry' });
  }

  async function repair(what: Repair | undefined, errorType: string | undefined) {
    switch (what) {
      case 'go to the bag':
        holder.report({ type: 'goToBag' });
        break;
      case 'new draft':
        holder.dispatch({ type: 'draftNeeded', isNew: true, isTold: true });
        break;
      case 'ask for the draft':
        holder.dispatch({ type: 'draftNeeded', isNew: false, isTold: true });
        await holder.draftSettled();
        break;
      case 'renew payment methods':
        holder.report({
          type: 'log',
          level: 'info',
          message: 'Invalid Payment Tokenizer, refetching payment methods',
          path: ELogsPath.PlaceOrder,
          errorType,
          extra: { tokenizer: methodNames().tokenizer },
        });
        holder.services().refetchPaymentMethods();
        holder.dispatch({ type: 'paymentReset' });
        holder.report({ type: 'toast', message: 'error.internalError' });
        break;
    }
  }

  /** The draft was gone: the same order is placed once more from a new one. */
  async function placeAgain<Result>(retry: () => Promise<Result>) {
    if (wasPlacedAgain) {
      wasPlacedAgain = false;
      holder.report({
        type: 'log',
        level: 'info',
        message: 'Place Order retry failed on DraftOrderNotFoundError',
        path: ELogsPath.PlaceOrder,
        action: ELogsAction.PlaceOrderRetry,
      });
      return undefined;
    }
    if (!canAskForDraft()) {
      tellMissingInput();
      return undefined;
    }
    const toldBefore = holder.toastsShown();
    holder.dispatch({ type: 'draftNeeded', isNew: true, isTold: false });
    await holder.draftSettled();
    const renewed = holder.order();
    if (!isDraftCurrent(renewed)) return undefined;
    if (!isPriceRead(renewed)) {
      // The new draft shows what has changed; the next press orders it.
      if (holder.toastsShown() === toldBefore) {
        holder.report({ type: 'toast', message: 'checkout.dutyTaxChangeMessage' });
      }
      return undefined;
    }
    wasPlacedAgain = true;
    return retry();
  }

  return {
    repair,
    placeAgain,
    methodNames,
    canAskForDraft,
    tellMissingInput,
    /** A press begins anew. */
    beginAttempt() {
      wasPlacedAgain = false;
    },
  };
}
