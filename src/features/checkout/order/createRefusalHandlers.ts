import { EPaymentMethod } from '../../../base/enums';
import { ELogsAction, ELogsPath } from '../../../base/logs/logNames';
import { EErrorPath } from '../../../data/errors/errorTypes';
import { mapErrorTypeToMessage } from '../../../data/errors/mapErrorTypeToMessage';
import { serverErrorsOf } from '../../../data/errors/serverErrors';
import { Language } from '../../../i18n/languages';
import { i18n } from '../../../i18n/localeSetup';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import type { CheckoutState } from '../checkoutState';
import { classifyOrderError } from './classifyOrderError';
import type { OrderHolder } from './createOrderHolder';
import { buildDraftOrderInput, isDraftCurrent } from './draftRequests';
import { isPriceSeen } from './order';
import type { RecoveryAction } from './refusals';

type Handlers = Pick<
  CheckoutState,
  'handlePlaceOrderError' | 'handlePlaceOrderEnhancedErrors' | 'handleConfirmOrderEnhancedErrors'
>;

/** Creates the functions that tell the customer why an order was refused, and do what is needed next. */
export function createRefusalHandlers(
  holder: OrderHolder,
  { logPlaceOrderEvent }: Pick<CheckoutState, 'logPlaceOrderEvent'>,
): Handlers {
  const methodNames = () => {
    const { method } = holder.order();
    return { paymentMethod: method?.name, tokenizer: method?.tokenizer?.name };
  };
  const canAskForDraft = () =>
    buildDraftOrderInput(holder.order().values, holder.facts()) !== undefined;

  function reportMissingInput() {
    holder.report({
      type: 'log',
      level: 'info',
      message: 'Could not build draftOrder input',
      path: ELogsPath.PlaceOrder,
      action: ELogsAction.BuildDraftOrderInputOnPlaceOrderRetry,
    });
    holder.report({ type: 'toast', message: 'error.internalError', button: 'toast.retry' });
  }

  async function recovery(what: RecoveryAction | undefined, errorType: string | undefined) {
    switch (what) {
      case 'go to the bag':
        holder.report({ type: 'goToBag' });
        break;
      case 'new draft':
        holder.dispatch({ type: 'draftNeeded', isNew: true, isLogged: true });
        break;
      case 'ask for the draft':
        holder.dispatch({ type: 'draftNeeded', isNew: false, isLogged: true });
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

  /** Replaces a lost draft. Returns whether the new draft can be ordered without another press. */
  async function isDraftRenewed(): Promise<boolean> {
    if (!canAskForDraft()) {
      reportMissingInput();
      return false;
    }
    const toastsBefore = holder.toastsShown();
    holder.dispatch({ type: 'draftNeeded', isNew: true, isLogged: false });
    await holder.draftSettled();
    const renewed = holder.order();
    if (!isDraftCurrent(renewed)) return false;
    // If the price has changed, the customer has to see it and press the button again.
    if (!isPriceSeen(renewed) && holder.toastsShown() === toastsBefore) {
      holder.report({ type: 'toast', message: 'checkout.dutyTaxChangeMessage' });
    }
    return isPriceSeen(renewed);
  }

  return {
    /**
     * Handles a refused order if the flag `isMobileCheckoutEnhancedErrorsEnabled` is on. If only the draft
     * was lost, creates a new one and calls `retry`.
     */
    async handlePlaceOrderEnhancedErrors(refusal, retry, wasPlacedAgain = false) {
      if (!holder.services().flags.isMobileCheckoutEnhancedErrorsEnabled) return undefined;
      const error = serverErrorsOf(refusal)[0] ?? {};
      const classified = classifyOrderError('placing', error, methodNames());
      if (classified.recovery === 'ask for the draft' && !canAskForDraft()) {
        reportMissingInput();
        return undefined;
      }
      classified.reports.forEach(holder.report);
      if (classified.recovery !== 'place again') {
        await recovery(classified.recovery, error.errorType);
        throw new Error(error.errorMessage);
      }
      if (!wasPlacedAgain) return (await isDraftRenewed()) ? retry() : undefined;
      holder.report({
        type: 'log',
        level: 'info',
        message: 'Place Order retry failed on DraftOrderNotFoundError',
        path: ELogsPath.PlaceOrder,
        action: ELogsAction.PlaceOrderRetry,
      });
      return undefined;
    },

    /** Handles a refused confirmation of a payment if `isMobileCheckoutEnhancedErrorsEnabled` is on. */
    async handleConfirmOrderEnhancedErrors(refusal) {
      if (!holder.services().flags.isMobileCheckoutEnhancedErrorsEnabled) return;
      const error = serverErrorsOf(refusal)[0] ?? {};
      const classified = classifyOrderError('confirming', error, methodNames());
      classified.reports.forEach(holder.report);
      await recovery(classified.recovery, error.errorType);
      throw new Error(error.errorMessage);
    },

    /** Handles a refused order or confirmation if `isMobileCheckoutEnhancedErrorsEnabled` is off. */
    async handlePlaceOrderError(refusal) {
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
      void logAppEvent(EventType.CheckoutError, {
        paymentMethod: values.paymentMethod,
        shippingCountry: values.shippingAddress?.countryCode,
        skuCount: values.skus?.length,
        total: draft?.prices.total,
        currency: draft?.currency.code,
        errorMessage: english,
      });

      const classified = classifyOrderError('without the flag', error, methodNames());
      classified.reports.forEach(holder.report);
      await recovery(classified.recovery, errorType);
      if (!classified.isHandled) {
        if (method?.tokenizer?.name === 'stripe') {
          holder.dispatch({ type: 'methodChosen', method: undefined });
        }
        holder.report({ type: 'toast', message: 'error.internalError', text: say() });
      }
      throw new Error(english);
    },
  };
}
