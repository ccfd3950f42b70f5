import { ELogsEndpoint, ELogsPhase } from '../../../base/logs/logNames';
import { logDDInfo, logDDWarn } from '../../../base/logs/logs';
import { ENativeEvent } from '../../../base/nativeEventNames';
import { Position, Variant, type ToastNotification } from '../../../base/toast';
import { i18n } from '../../../i18n/localeSetup';
import { deviceInfo } from '../../../platform/deviceInfo';
import { nativeEvents } from '../../../platform/nativeEvents';
import { timings } from '../../../ui/timings';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { sendDraft, tellDraft } from './draftMutations';
import { nextOrder } from './nextOrder';
import {
  isPriceRead,
  noOrder,
  type DraftRequest,
  type Facts,
  type OrderEffect,
  type OrderEvent,
} from './order';
import { createOrderForm } from './orderForm';
import type { Report, ToastReport } from './reports';
import type { CheckoutServices } from './services';

/** What is under way, for the overlay of the checkout, and what may begin. */
type Progress = {
  canLoadPaymentMethods: boolean;
  loadingConfirmOrder: boolean;
  loadingPlaceOrder: boolean;
  loadingStripe: boolean;
};

/** The surroundings of the order, as the views around it last told them. */
type Surroundings = { facts: Facts; services: CheckoutServices };

/** The one owner of the order in progress: whoever reads or changes it goes through here. */
export function createOrderHolder() {
  let order = noOrder;
  let surroundings: Surroundings | undefined;
  let progress: Progress = {
    canLoadPaymentMethods: false,
    loadingConfirmOrder: false,
    loadingPlaceOrder: false,
    loadingStripe: false,
  };
  let toastsShown = 0;
  const orderForm = createOrderForm();
  const listeners = new Set<() => void>();
  const tellListeners = () => listeners.forEach((listener) => listener());

  function known(): Surroundings {
    if (!surroundings) throw new Error('Nobody has told for whom the order is');
    return surroundings;
  }

  function dispatch(event: OrderEvent) {
    const { order: next, effects } = nextOrder(order, event, known().facts);
    if (next === order && effects.length === 0) return;
    order = next;
    if (effects.some(({ type }) => type === 'clearForm')) orderForm.clear(order.values);
    else orderForm.follow(order.values);
    effects.forEach(run);
    tellListeners();
  }

  function run(effect: OrderEffect) {
    switch (effect.type) {
      case 'requestDraft':
        void requestDraft(effect.request);
        break;
      case 'tellDraft':
        tellDraft(effect);
        break;
      case 'readDeviceAddress':
        deviceInfo.ipAddress().then(
          (ip) => dispatch({ type: 'filled', values: { ip } }),
          // The shop does without it.
          () => {},
        );
        break;
      case 'clearForm':
        break;
      default:
        report(effect);
    }
  }

  async function requestDraft(request: DraftRequest) {
    await sendDraft(request).then(
      (response) => dispatch({ type: 'answered', request, response }),
      (failure: unknown) => dispatch({ type: 'refused', request, failure }),
    );
  }

  function report(told: Report) {
    switch (told.type) {
      case 'log': {
        const { level, message, type: _type, ...context } = told;
        const log = level === 'warn' ? logDDWarn : logDDInfo;
        log(message, {
          phase: ELogsPhase.CHECKOUT,
          endpoint: ELogsEndpoint.AG_AP_KORVEL,
          ...context,
        });
        break;
      }
      case 'toast':
        showToast(told);
        break;
      case 'goToBag':
        nativeEvents.emit(ENativeEvent.GO_TO_CART);
        break;
    }
  }

  function showToast({ channel, variant, message, value, text, button, asksAgain }: ToastReport) {
    notify(
      {
        variant: variant ?? Variant.ERROR,
        position: Position.TOP,
        message: text ?? i18n.t(message, { value: value ?? '' }),
        ctaTitle: i18n.t(button ?? 'toast.dismiss'),
        onPress: asksAgain && (() => dispatch({ type: 'asked', isTold: false })),
      },
      channel,
    );
  }

  function notify(toast: ToastNotification, channel = NotificationsKey.CHECKOUT) {
    toastsShown += 1;
    known().services.addNotification(channel, toast);
  }

  const until = (isSettled: () => boolean, limit?: number) =>
    new Promise<void>((resolve) => {
      const end = () => {
        listeners.delete(look);
        clearTimeout(timer);
        resolve();
      };
      const look = () => {
        if (isSettled()) end();
      };
      const timer = limit === undefined ? undefined : setTimeout(end, limit);
      listeners.add(look);
      look();
    });

  return {
    form: orderForm.form,
    checkForm: orderForm.check,
    order: () => order,
    facts: () => known().facts,
    services: () => known().services,
    isOpen: () => surroundings !== undefined,
    progress: () => progress,
    /** Whether a customer has been told something since an earlier moment. */
    toastsShown: () => toastsShown,
    dispatch,
    report,
    notify,

    follow({ facts, services }: Surroundings) {
      const before = surroundings?.facts;
      const isSame = Object.entries(facts).every(
        ([name, fact]) => fact === before?.[name as keyof Facts],
      );
      // The same record, too: readers go by its identity.
      surroundings = { facts: before && isSame ? before : facts, services };
      if (isSame) return;
      dispatch({ type: 'factsChanged' });
      // Screens read the facts themselves, too, where the order stays as it is.
      tellListeners();
    },

    setProgress(changed: Partial<Progress>) {
      progress = { ...progress, ...changed };
      tellListeners();
    },

    /** Once the newest request and all that followed from it have been answered. */
    draftSettled: () => until(() => !order.isAwaited),

    /** Once the price has been in sight for a second; a screen that was left doesn't report it. */
    priceSettled: () => until(() => isPriceRead(order), timings.time3000),

    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}

export type OrderHolder = ReturnType<typeof createOrderHolder>;
