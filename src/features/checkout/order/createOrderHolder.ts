import { ELogsEndpoint, ELogsPhase } from '../../../base/logs/logNames';
import { logDDInfo, logDDWarn } from '../../../base/logs/logs';
import { createMachine } from '../../../base/machine';
import { ENativeEvent } from '../../../base/nativeEventNames';
import { Position, Variant, type ToastNotification } from '../../../base/toast';
import { i18n } from '../../../i18n/localeSetup';
import { deviceInfo } from '../../../platform/deviceInfo';
import { nativeEvents } from '../../../platform/nativeEvents';
import { timings } from '../../../ui/timings';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { changeStartedPayments, forgetDraft, startedPayments } from '../startedPayments';
import { sendDraft, logDraft } from './draftMutations';
import { stepOrder } from './orderMachine';
import {
  isPriceSeen,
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

/** The surroundings of the order, as the views around it last reported them. */
type Surroundings = { facts: Omit<Facts, 'startedPayments'>; services: CheckoutServices };

/** The one owner of the order in progress: whoever reads or changes it goes through here. */
export function createOrderHolder() {
  let surroundings: (Surroundings & { facts: Facts }) | undefined;
  let progress: Progress = {
    canLoadPaymentMethods: false,
    loadingConfirmOrder: false,
    loadingPlaceOrder: false,
    loadingStripe: false,
  };
  let toastsShown = 0;
  const orderForm = createOrderForm();
  const {
    state: order,
    dispatch,
    subscribe,
    notify: notifyReaders,
    until,
  } = createMachine(
    noOrder,
    (before, event: OrderEvent) => {
      const { order: state, effects } = stepOrder(before, event, known().facts);
      return { state, effects };
    },
    run,
  );
  subscribe(() => orderForm.follow(order().values));

  function known() {
    if (!surroundings) throw new Error('The order has no customer yet');
    return surroundings;
  }

  function follow({ facts: reported, services }: Surroundings) {
    const facts: Facts = { ...reported, startedPayments: startedPayments.read() };
    const before = surroundings?.facts;
    const isSame = Object.entries(facts).every(
      ([name, fact]) => fact === before?.[name as keyof Facts],
    );
    // The same record, too: readers go by its identity.
    surroundings = { facts: before && isSame ? before : facts, services };
    if (isSame) return;
    dispatch({ type: 'factsChanged' });
    // Screens read the facts themselves, too, where the order stays as it is.
    notifyReaders();
  }

  function run(effect: OrderEffect): void {
    switch (effect.type) {
      case 'requestDraft':
        void requestDraft(effect.request);
        break;
      case 'logDraft':
        logDraft(effect);
        break;
      case 'readDeviceAddress':
        deviceInfo.ipAddress().then(
          (ip) => dispatch({ type: 'filled', values: { ip } }),
          // The shop does without it.
          () => {},
        );
        break;
      case 'startedDraftGone':
        void forgetDraft(effect.id);
        break;
      case 'clearForm':
        orderForm.clear(order().values);
        break;
      default:
        report(effect);
    }
  }

  async function requestDraft(request: DraftRequest) {
    await sendDraft(request).then(
      (response) => {
        noteStartedDraft(request);
        dispatch({ type: 'answered', request, response });
      },
      (failure: unknown) => dispatch({ type: 'refused', request, failure }),
    );
  }

  /** Whoever asks for a started draft later must not change it back. */
  function noteStartedDraft({ id, input }: DraftRequest) {
    if (!id || !known().facts.startedPayments.some(({ draft }) => draft?.id === id)) return;
    void changeStartedPayments((payment) =>
      payment.draft?.id === id ? { ...payment, draft: { id, input } } : payment,
    );
  }

  function report(entry: Report) {
    switch (entry.type) {
      case 'log': {
        const { level, message, type: _type, ...context } = entry;
        const log = level === 'warn' ? logDDWarn : logDDInfo;
        log(message, {
          phase: ELogsPhase.CHECKOUT,
          endpoint: ELogsEndpoint.AG_AP_KORVEL,
          ...context,
        });
        break;
      }
      case 'toast':
        showToast(entry);
        break;
      case 'goToBag':
        nativeEvents.emit(ENativeEvent.GO_TO_CART);
        break;
      case 'mayBeOrdered':
        // Until it has been read anew, nobody may order from a bag that may be empty by now.
        leaveOrderedBag();
        nativeEvents.emit(ENativeEvent.GO_TO_CART);
        break;
    }
  }

  /** A guest has ordered nothing: whoever's session has ended may have filled another bag since. */
  function leaveOrderedBag() {
    if (known().facts.customerId) nativeEvents.emit(ENativeEvent.REFRESH_CART);
  }

  function showToast({ channel, message, value, text, button, asksAgain, ...toast }: ToastReport) {
    notify(
      {
        variant: toast.variant ?? Variant.ERROR,
        position: Position.TOP,
        message: text ?? i18n.t(message, { value: value ?? '' }),
        ctaTitle: i18n.t(button ?? 'toast.dismiss'),
        onPress: asksAgain && (() => dispatch({ type: 'asked', isLogged: false })),
      },
      channel,
    );
  }

  function notify(toast: ToastNotification, channel = NotificationsKey.CHECKOUT) {
    toastsShown += 1;
    known().services.addNotification(channel, toast);
  }

  return {
    form: orderForm.form,
    checkForm: orderForm.check,
    order,
    subscribe,
    facts: () => known().facts,
    services: () => known().services,
    isOpen: () => surroundings !== undefined,
    progress: () => progress,
    /** Whether the customer has been shown a message since an earlier moment. */
    toastsShown: () => toastsShown,
    dispatch,
    /** For what the customer chooses: it is a new try. */
    choose(event: OrderEvent) {
      known().services.dismissResultNotifications();
      dispatch(event);
    },
    report,
    notify,
    leaveOrderedBag,
    follow,
    /** At once: what follows a refusal must know whether the draft may still be paid for. */
    followPayments: () =>
      startedPayments.subscribe(() => {
        if (surroundings) follow(surroundings);
      }),

    setProgress(changed: Partial<Progress>) {
      progress = { ...progress, ...changed };
      notifyReaders();
    },

    /** Once the newest request and all that followed from it have been answered. */
    draftSettled: () => until(() => !order().isAwaited),

    /** Once the price has been in sight for a second; a screen that was left doesn't report it. */
    priceSettled: () => until(() => isPriceSeen(order()), timings.time3000),
  };
}

export type OrderHolder = ReturnType<typeof createOrderHolder>;
