import {
  ConfirmOrderDocument,
  type ConfirmOrderInput,
  type ConfirmOrderMutation,
} from '../../../data/commerce/generated';
import { EErrorPath } from '../../../data/errors/errorTypes';
import { mapErrorTypeToMessage } from '../../../data/errors/mapErrorTypeToMessage';
import {
  AppSyncErrorWithTypeAndInfo,
  GraphQLErrorWithTypeAndInfo,
  serverErrorsOf,
} from '../../../data/errors/serverErrors';
import { Language } from '../../../i18n/languages';
import { i18n } from '../../../i18n/localeSetup';
import { EPaymentMethod } from '../../../state/enums';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { ELogsAction, ELogsPath } from '../../../telemetry/logNames';
import type { SuccessResponse } from '../checkoutState';
import { formatDraftOrder, formatOrderInput } from '../orderForAnalytics';
import { PlaceOrderErrorTypes } from '../orderErrors';
import { getPlaceOrderButtonText } from '../placeOrderButtonText';
import type { OrderHolder } from './createOrderHolder';
import { buildDraftOrderInput, isDraftCurrent } from './draftRequests';
import { mutate } from './mutate';
import type { Order } from './order';
import { recordPurchase } from './recordPurchase';
import { judgeRefusal, type Repair } from './refusals';

/** Whether a customer who agreed to the one order has agreed to the other, too. */
export const isSameOrder = (one: Order, other: Order) =>
  one.draft?.prices.total === other.draft?.prices.total &&
  one.draft?.currency.code === other.draft?.currency.code &&
  one.draftSkus.join() === other.draftSkus.join();

/** The steps that every way of paying shares, and what is done when the shop refuses one. */
export function createOrderHandlers(holder: OrderHolder) {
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
  async function retryPlaceOrderWithNewDraftOrder<Result>(retry: () => Promise<Result>) {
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
    const agreed = holder.order();
    const toldBefore = holder.toastsShown();
    holder.dispatch({ type: 'draftNeeded', isNew: true, isTold: false });
    await holder.draftSettled();
    const renewed = holder.order();
    if (!isDraftCurrent(renewed)) return undefined;
    if (!isSameOrder(agreed, renewed)) {
      // The new draft shows what has changed; the next press orders it.
      if (holder.toastsShown() === toldBefore) {
        holder.report({ type: 'toast', message: 'checkout.dutyTaxChangeMessage' });
      }
      return undefined;
    }
    wasPlacedAgain = true;
    return retry();
  }

  function logPlaceOrderEvent<Result>(result?: Result, errorMessage?: string) {
    const { values, draft } = holder.order();
    void logAppEvent(EventType.CheckoutPlaceOrderClicked, {
      button: getPlaceOrderButtonText(i18n.t, values.paymentMethod, Language.en),
      ...formatOrderInput(values),
      ...formatDraftOrder(draft),
      errorMessage,
    });
    return result;
  }

  return {
    /** A press begins anew. */
    beginAttempt() {
      wasPlacedAgain = false;
    },

    logPlaceOrderEvent,

    checkForNullResponse<Result>(result: Result | null | undefined): Result {
      if (result !== null && result !== undefined) return result;
      const message = 'PlaceOrder response missing';
      const error = new GraphQLErrorWithTypeAndInfo(message, {
        errorType: PlaceOrderErrorTypes.PAYMENT_METHOD_UNAVAILABLE,
        errorMessage: message,
        errorInfo: {},
      });
      throw new AppSyncErrorWithTypeAndInfo({ graphQLErrors: [error] });
    },

    async handleConfirmOrder(
      request: ConfirmOrderInput,
      isTold = true,
    ): Promise<ConfirmOrderMutation | undefined> {
      const { values, draft } = holder.order();
      holder.setProgress({ loadingConfirmOrder: true });
      try {
        const answer = mutate(ConfirmOrderDocument, { confirmOrderRequestParam: request });
        if (isTold) {
          void logAppEvent(EventType.CheckoutConfirmOrderCalled, {
            language: Language.en,
            ...formatOrderInput(values),
            ...formatDraftOrder(draft),
          });
        }
        const { data, error } = await answer;
        // An order of which only a part can't be told is an order.
        if (error && !data?.confirmOrder?.successResponse) throw error;
        return data;
      } finally {
        holder.setProgress({ loadingConfirmOrder: false });
      }
    },

    /** The order exists: it is told and remembered, and the form is emptied once the attempt has settled. */
    async handlePlaceOrderSuccess(response: SuccessResponse | null | undefined) {
      if (!response) return response;
      void recordPurchase(response.order, holder.order().values, holder.services());
      wasPlacedAgain = false;
      holder.dispatch({ type: 'placed' });
      return response;
    },

    /** With `isMobileCheckoutEnhancedErrorsEnabled`. Fails, unless the order may be placed once more. */
    async handlePlaceOrderEnhancedErrors<Result>(refusal: unknown, retry: () => Promise<Result>) {
      if (!holder.services().flags.isMobileCheckoutEnhancedErrorsEnabled) return undefined;
      const error = serverErrorsOf(refusal)[0] ?? {};
      const judged = judgeRefusal('placing', error, methodNames());
      if (judged.repair === 'ask for the draft' && !canAskForDraft()) {
        tellMissingInput();
        return undefined;
      }
      judged.reports.forEach(holder.report);
      if (judged.repair === 'place again') return retryPlaceOrderWithNewDraftOrder(retry);
      await repair(judged.repair, error.errorType);
      throw new Error(error.errorMessage);
    },

    /** With the same flag. */
    async handleConfirmOrderEnhancedErrors(refusal: unknown) {
      if (!holder.services().flags.isMobileCheckoutEnhancedErrorsEnabled) return;
      const error = serverErrorsOf(refusal)[0] ?? {};
      const judged = judgeRefusal('confirming', error, methodNames());
      judged.reports.forEach(holder.report);
      await repair(judged.repair, error.errorType);
      throw new Error(error.errorMessage);
    },

    /** Without the flag, for both. */
    async handlePlaceOrderError(refusal: unknown): Promise<never> {
      const error = serverErrorsOf(refusal)[0] ?? {};
      const { errorType, message } = error;
      const { values, draft, method } = holder.order();
      const say = (language?: string) =>
        mapErrorTypeToMessage({
          ...{ t: i18n.t, errorType, message, language },
          path: EErrorPath.CHECKOUT,
        });
      const english = say(Language.en);

      if (values.paymentMethod !== EPaymentMethod.APPLE_PAY) logPlaceOrderEvent(undefined, english);
      void logAppEvent(
        EventType.CheckoutError,
        values.paymentMethod,
        values.shippingAddress?.countryCode,
        values.skus?.length,
        draft?.prices.total,
        draft?.currency.code,
        english,
      );

      const judged = judgeRefusal('without the flag', error, methodNames());
      judged.reports.forEach(holder.report);
      await repair(judged.repair, errorType);
      if (!judged.isHandled) {
        if (method?.tokenizer?.name === 'stripe') {
          holder.dispatch({ type: 'methodChosen', method: undefined });
        }
        holder.report({ type: 'toast', message: 'error.internalError', text: say() });
      }
      throw new Error(english);
    },
  };
}

export type OrderHandlers = ReturnType<typeof createOrderHandlers>;
