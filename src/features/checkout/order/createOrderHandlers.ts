import { EPaymentMethod } from '../../../base/enums';
import {
  ConfirmOrderDocument,
  type ConfirmOrderInput,
  type ConfirmOrderMutation,
} from '../../../data/commerce/generated';
import { EErrorPath } from '../../../data/errors/errorTypes';
import { mapErrorTypeToMessage } from '../../../data/errors/mapErrorTypeToMessage';
import { PlaceOrderErrorTypes } from '../../../data/errors/orderErrors';
import {
  AppSyncErrorWithTypeAndInfo,
  GraphQLErrorWithTypeAndInfo,
  serverErrorsOf,
} from '../../../data/errors/serverErrors';
import { Language } from '../../../i18n/languages';
import { i18n } from '../../../i18n/localeSetup';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import type { SuccessResponse } from '../checkoutState';
import { formatDraftOrder, formatOrderInput } from '../orderForAnalytics';
import { getPlaceOrderButtonText } from '../placeOrderButtonText';
import type { OrderHolder } from './createOrderHolder';
import { createRepairs } from './createRepairs';
import { judgeRefusal } from './judgeRefusal';
import { mutate } from './mutate';
import { recordPurchase } from './recordPurchase';

/** The steps that every way of paying shares, and what is done when the shop refuses one. */
export function createOrderHandlers(holder: OrderHolder) {
  const { repair, placeAgain, methodNames, canAskForDraft, tellMissingInput, beginAttempt } =
    createRepairs(holder);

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
    beginAttempt,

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
        return await answer;
      } finally {
        holder.setProgress({ loadingConfirmOrder: false });
      }
    },

    /** The order exists: it is told and remembered, and the form is emptied once the attempt has settled. */
    async handlePlaceOrderSuccess(response: SuccessResponse | null | undefined) {
      if (!response) return response;
      void recordPurchase(response.order, holder.order().values, holder.services());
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
      if (judged.repair === 'place again') return placeAgain(retry);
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
