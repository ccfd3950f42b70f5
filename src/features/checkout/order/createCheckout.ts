import { clock } from '../../../platform/clock';
import type { CheckoutState } from '../checkoutState';
import { closedCheckout } from '../closedCheckout';
import { createOrderHandlers } from './createOrderHandlers';
import { createOrderHolder, type OrderHolder } from './createOrderHolder';
import { createPlaceOrder } from './createPlaceOrder';
import { createProviderCardReader } from './createProviderCardReader';
import { isPriceRead, priceOf } from './order';
import { fillInCard, savedCardToken, typedCardToken } from './payment';

/** The order in progress, as screens read and change it. */
export function createCheckout() {
  const holder = createOrderHolder();
  const handlers = createOrderHandlers(holder);
  const operations = { ...createOperations(holder), ...handlers };
  let state = closedCheckout;
  let stateOf: readonly unknown[] = [];

  /** Another record only when something in it has changed. */
  function read(): CheckoutState {
    if (!holder.isOpen()) return closedCheckout;
    const parts = [holder.order(), holder.facts(), holder.progress()];
    if (parts.some((part, at) => part !== stateOf[at])) {
      stateOf = parts;
      state = { ...operations, placeOrder, ...describe(holder) };
    }
    return state;
  }
  const placeOrder = createPlaceOrder(holder, handlers, read);

  const { subscribe, follow, order, progress } = holder;
  return { read, subscribe, follow, order, progress };
}

export type Checkout = ReturnType<typeof createCheckout>;

function createOperations(holder: OrderHolder) {
  const { dispatch, form } = holder;
  return {
    form,
    openCheckout(bag) {
      dispatch({ type: 'opened', bag });
      // They are loaded long before, perhaps without a connection.
      const { paymentMethodLoaded, paymentMethods } = holder.facts();
      if (paymentMethodLoaded && paymentMethods.length === 0) {
        holder.services().refetchPaymentMethods();
      }
      return () => dispatch({ type: 'closed', bag });
    },
    getOrder: () => dispatch({ type: 'asked' }),
    setPriceRead: (price) => dispatch({ type: 'priceRead', price }),
    resetDraftOrderId: () => dispatch({ type: 'draftDropped' }),
    reset: (values = {}) => dispatch({ type: 'reset', values }),
    setValue: (name, value) => dispatch({ type: 'filled', values: { [name]: value } }),

    setShippingAddress: (address) => dispatch({ type: 'addressChosen', address }),
    setBillingAddress(address) {
      if (address) dispatch({ type: 'billingAddressChosen', address });
    },
    setDefaultAddress: (address) => holder.services().setDefaultAddress(address),
    updateDeliveryMethod: (methodKeyName, price) =>
      dispatch({ type: 'deliveryChosen', methodKeyName, price }),
    setCoupon: (code) => dispatch({ type: 'couponEntered', code }),

    setPaymentMethod: (method) => dispatch({ type: 'methodChosen', method }),
    resetPayment: () => dispatch({ type: 'paymentReset' }),
    setHPCICreditCardPayment(card, saveCard) {
      const token = typedCardToken(card, clock.now());
      const values = { ...fillInCard(holder.order(), card), token, saveCard };
      dispatch({ type: 'filled', values });
    },
    setHPCISavedCreditCardPayment: (id) => dispatch({ type: 'savedCardChosen', id }),
    setHPCISavedCreditCardCVV(securityCode) {
      const token = savedCardToken(holder.order(), holder.facts(), securityCode);
      if (token) dispatch({ type: 'codeVerified', token });
    },
    setCreditCardStripePayment: createProviderCardReader(holder),

    refetchPaymentMethods: () => holder.services().refetchPaymentMethods(),
    refetchSavedCards: () => holder.services().refetchSavedCards(),
    setCanLoadPaymentMethods: (canLoadPaymentMethods) =>
      holder.setProgress({ canLoadPaymentMethods }),
    setLoadingPlaceOrder: (loadingPlaceOrder) => holder.setProgress({ loadingPlaceOrder }),
    setLoadingStripe: (loadingStripe) => holder.setProgress({ loadingStripe }),
  } satisfies Partial<CheckoutState>;
}

/** What screens read of the order, worked out of its record and its surroundings. */
function describe(holder: OrderHolder) {
  const { values, draft, allItems, method, shippingTotal, isAwaited } = holder.order();
  const facts = holder.facts();
  const { coupon, shipping } = draft ?? {};
  const { canLoadPaymentMethods: _canLoad, ...progress } = holder.progress();
  const isAppliedByHand = coupon?.applied === true && coupon.isAutoApply === false;
  return {
    values,
    unreadPrice: isPriceRead(holder.order()) ? undefined : priceOf(holder.order()),
    allItems,
    appliedManualCouponCode: isAppliedByHand ? values.coupon : undefined,
    creditCardNumber: values.creditCardNumber,
    creditCardType: values.creditCardType,
    defaultAddress: facts.defaultAddress,
    deliveryMethod: shipping?.offers?.find(
      ({ methodKeyName }) => methodKeyName === values.shippingMethodKeyName,
    ),
    isCardSavingAvailable: facts.isCardSavingAvailable,
    loadingAddresses: facts.loadingAddresses,
    loadingPaymentMethods: facts.loadingPaymentMethods,
    loadingSavedCards: facts.loadingSavedCards,
    ...progress,
    loyaltyPoints: draft?.loyalty?.pointsPreview ?? undefined,
    order: draft,
    orderLoading: isAwaited,
    paymentMethodLoaded: facts.paymentMethodLoaded,
    paymentMethods: facts.paymentMethods,
    savedCardId: values.savedCardId,
    savedCards: facts.savedCards,
    selectedPaymentMethod: method,
    shippingAddress: values.shippingAddress,
    shippingTotal,
    token: values.token,
  } satisfies Partial<CheckoutState>;
}
