import type { ScreenCheckout } from './checkoutState';

const nothing = () => {};
const notOpen = (): never => {
  throw new Error('There is no order in progress');
};

/** Before anybody can order: there is nothing to read and nothing to change. */
export const closedCheckout: ScreenCheckout = {
  openOrder: () => nothing,
  openOrderAhead: () => nothing,
  placeOrder: notOpen,
  values: {},
  setPriceRead: nothing,
  get form() {
    return notOpen();
  },
  getOrder: nothing,
  isAttempted: false,
  isCardSavingAvailable: false,
  loadingAddresses: false,
  loadingConfirmOrder: false,
  loadingPaymentMethods: false,
  loadingPlaceOrder: false,
  loadingSavedCards: false,
  loadingStripe: false,
  orderLoading: false,
  isUnpriced: false,
  paymentMethodLoaded: false,
  paymentMethods: [],
  readAddresses: nothing,
  refetchPaymentMethods: nothing,
  refetchSavedCards: nothing,
  reset: nothing,
  resetDraftOrderId: nothing,
  resetPayment: nothing,
  setBillingAddress: nothing,
  setCoupon: nothing,
  setCreditCardStripePayment: notOpen,
  setDefaultAddress: nothing,
  setHPCICreditCardPayment: nothing,
  setHPCISavedCreditCardCVV: nothing,
  setHPCISavedCreditCardPayment: nothing,
  setLoadingPlaceOrder: nothing,
  setLoadingStripe: nothing,
  setPaymentMethod: nothing,
  setShippingAddress: nothing,
  setValue: nothing,
  updateDeliveryMethod: nothing,
  logPlaceOrderEvent: notOpen,
  setCanLoadPaymentMethods: nothing,
};
