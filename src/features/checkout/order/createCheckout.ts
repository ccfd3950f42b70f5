import { Language } from '../../../i18n/languages';
import { i18n } from '../../../i18n/localeSetup';
import { cardPayments } from '../../../platform/cardPayments';
import { clock } from '../../../platform/clock';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { readAddressBook } from '../../addresses/addressBook';
import { toBillingDetails } from '../../payments/billingDetails';
import { withProviderTimeout } from '../../payments/withProviderTimeout';
import { closedCheckout, type ScreenCheckout } from '../checkoutState';
import { formatDraftOrder, formatOrderInput } from '../orderForAnalytics';
import { getPlaceOrderButtonText } from '../placeOrderButtonText';
import { createOrderHolder, type OrderHolder } from './createOrderHolder';
import { createPlaceOrder } from './createPlaceOrder';
import { isPriced } from './draftRequests';
import { isPriceSeen, getPriceKey } from './order';
import { typedCardToken } from './payment';

/** Holds the order in progress. `read` returns it for the screens, with the functions that change it. */
export function createCheckout() {
  const holder = createOrderHolder();
  const operations = createOperations(holder);
  let state = closedCheckout;
  let stateOf: readonly unknown[] = [];

  /** `useSyncExternalStore` needs a stable object. */
  function read(): ScreenCheckout {
    if (!holder.isOpen()) return closedCheckout;
    const parts = [holder.order(), holder.facts(), holder.progress()];
    if (parts.some((part, at) => part !== stateOf[at])) {
      stateOf = parts;
      state = { ...operations, placeOrder, ...describe(holder) };
    }
    return state;
  }
  const placeOrder = createPlaceOrder(holder, read);

  /** For `useAutoRetry`, which needs a promise that rejects if the request fails again. */
  async function requestPricesAgain() {
    if (!holder.order().isAwaited) holder.dispatch({ type: 'retryDue' });
    await holder.draftSettled();
    const { failure } = holder.order();
    if (failure) throw failure;
  }

  const { subscribe, follow, followPayments, order, progress } = holder;
  return { read, subscribe, follow, followPayments, order, progress, requestPricesAgain };
}

export type Checkout = ReturnType<typeof createCheckout>;

function createOperations(holder: OrderHolder) {
  const { dispatch, choose, form } = holder;
  /** The address book may have been changed on another device. */
  const refetchAddresses = () => void readAddressBook(holder.facts().customerId).catch(() => {});
  const open: ScreenCheckout['openOrder'] = (bag) => {
    dispatch({ type: 'opened', bag });
    refetchAddresses();
    // Payment methods usually load before the checkout opens. If that has failed, try again.
    const { paymentMethodLoaded, paymentMethods } = holder.facts();
    if (paymentMethodLoaded && paymentMethods.length === 0) {
      holder.services().refetchPaymentMethods();
    }
    return () => dispatch({ type: 'closed', bag });
  };
  /** The order that `prefetchOrder` has opened, until the screen calls `openOrder`. */
  let prefetched: { skus?: readonly string[]; close: () => void } | undefined;
  return {
    form,
    openOrder(bag) {
      const opened = prefetched;
      prefetched = undefined;
      return opened?.skus === bag.skus && opened ? opened.close : open(bag);
    },
    prefetchOrder(bag) {
      const opened = { skus: bag.skus, close: open(bag) };
      prefetched = opened;
      return () => {
        if (prefetched !== opened) return;
        prefetched = undefined;
        opened.close();
      };
    },
    getOrder: () => dispatch({ type: 'draftRequested' }),
    setPriceSeen: (price) => dispatch({ type: 'priceSeen', price }),
    resetDraftOrderId: () => dispatch({ type: 'draftDropped' }),
    reset: (values = {}) => dispatch({ type: 'reset', values }),
    setValue: (name, value) => dispatch({ type: 'entered', values: { [name]: value } }),

    setShippingAddress: (address) => choose({ type: 'addressChosen', address }),
    setBillingAddress(address) {
      if (address) choose({ type: 'billingAddressChosen', address });
    },
    setDefaultAddress: (address) => holder.services().setDefaultAddress(address),
    updateDeliveryMethod: (methodKeyName, price) =>
      choose({ type: 'deliveryChosen', methodKeyName, price }),
    setCoupon: (code) => choose({ type: 'couponEntered', code }),

    setPaymentMethod: (method) => choose({ type: 'methodChosen', method }),
    resetPayment: () => dispatch({ type: 'paymentReset' }),
    setHPCICreditCardPayment(card, saveCard) {
      const token = typedCardToken(card, clock.now());
      choose({ type: 'cardTyped', card, read: { token, saveCard } });
    },
    setHPCISavedCreditCardPayment: (id) => choose({ type: 'savedCardChosen', id }),
    setHPCISavedCreditCardCVV: (securityCode) => choose({ type: 'codeVerified', securityCode }),
    /** The payment provider's SDK reads the card from its own text field, and returns an id to pay with. */
    async setCreditCardStripePayment(card) {
      choose({ type: 'cardTyped', card });
      const { customerEmail } = holder.services();
      const { billingAddress } = holder.order().values;
      const contact = toBillingDetails(card.cardHolderName, customerEmail, billingAddress);
      const { paymentMethodId } = await withProviderTimeout(
        'reading',
        cardPayments.createCardPaymentMethod(contact),
      ).catch(() => ({ paymentMethodId: undefined }));
      const token = paymentMethodId && JSON.stringify({ paymentMethodId });
      dispatch({ type: 'cardRead', card, token });
    },

    refetchAddresses,
    refetchPaymentMethods: () => holder.services().refetchPaymentMethods(),
    refetchSavedCards: () => holder.services().refetchSavedCards(),
    setCanLoadPaymentMethods: (canLoadPaymentMethods) =>
      holder.setProgress({ canLoadPaymentMethods }),
    setLoadingPlaceOrder: (loadingPlaceOrder) => holder.setProgress({ loadingPlaceOrder }),
    setLoadingStripe: (loadingStripe) => holder.setProgress({ loadingStripe }),

    logPlaceOrderEvent(result, errorMessage) {
      const { values, draft } = holder.order();
      void logAppEvent(EventType.CheckoutPlaceOrderClicked, {
        button: getPlaceOrderButtonText(i18n.t, values.paymentMethod, Language.en),
        ...formatOrderInput(values),
        ...formatDraftOrder(draft),
        errorMessage,
      });
      return result;
    },
  } satisfies Partial<ScreenCheckout>;
}

/** Computes the values that `useCheckout` returns to the screens. */
function describe(holder: OrderHolder) {
  const order = holder.order();
  const { values, draft, allItems, method, shippingTotal, failure } = order;
  const facts = holder.facts();
  // An automatic retry counts as loading only while the customer is paying.
  const orderLoading = order.isAwaited && (order.isPlacingOrder || !order.isRepeated);
  const { coupon, shipping } = draft ?? {};
  const { canLoadPaymentMethods: _canLoad, ...progress } = holder.progress();
  const isAppliedByHand = coupon?.applied === true && coupon.isAutoApply === false;
  return {
    values,
    unseenPrice: isPriceSeen(order) ? undefined : getPriceKey(order),
    allItems,
    appliedManualCouponCode: isAppliedByHand ? values.coupon : undefined,
    creditCardNumber: values.creditCardNumber,
    creditCardType: values.creditCardType,
    defaultAddress: facts.defaultAddress,
    deliveryMethod: shipping?.offers?.find(
      ({ methodKeyName }) => methodKeyName === values.shippingMethodKeyName,
    ),
    isPlacingOrder: order.isPlacingOrder,
    isCardSavingAvailable: facts.isCardSavingAvailable,
    loadingAddresses: facts.loadingAddresses,
    loadingPaymentMethods: facts.loadingPaymentMethods,
    loadingSavedCards: facts.loadingSavedCards,
    ...progress,
    loadingStripe: progress.loadingStripe || order.cardBeingTokenized !== undefined,
    loyaltyPoints: draft?.loyalty?.pointsPreview ?? undefined,
    order: draft,
    orderFailure: failure,
    orderLoading,
    isUnpriced: Boolean(values.skus?.length) && !isPriced(order, facts),
    paymentMethodLoaded: facts.paymentMethodLoaded,
    paymentMethods: facts.paymentMethods,
    savedCardId: values.savedCardId,
    savedCards: facts.savedCards,
    selectedPaymentMethod: method,
    shippingAddress: values.shippingAddress,
    shippingTotal,
    token: values.token,
  } satisfies Partial<ScreenCheckout>;
}
