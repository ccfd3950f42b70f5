import type { UseFormReturn } from 'react-hook-form';

import type { ConfirmOrderInput, ConfirmOrderMutation } from '../../data/commerce/generated';
import type { Address } from '../addresses/savedAddresses';
import type { AddCreditCardFormValues } from '../payments/addCreditCardFormValues';
import type { PaymentFlow } from '../payments/paymentFlow';
import type { PaymentMethod } from '../payments/paymentMethods';
import type { SavedCard } from '../payments/savedCards';
import type { DeliveryOffer, DraftOrder, DraftOrderItem, SuccessResponse } from './draftOrderTypes';
import type { CheckoutAddress, OrderFormValues } from './orderFormValues';

/** Reads and validates the order form. To change a value, use the setters of `CheckoutState`. */
type OrderForm = Omit<UseFormReturn<OrderFormValues>, 'formState'>;

type Bag = { skus?: readonly string[]; cartToken?: string };

/**
 * The order in progress. Once the checkout has loaded, its functions never change, so effects may depend on
 * them.
 */
export type CheckoutState = {
  /** Starts a checkout of these items, and returns the cleanup for `useEffect`. */
  openOrder: (bag: Bag) => () => void;
  /**
   * Starts the checkout while its screen is still being rendered. The screen's `openOrder` then continues the
   * same order.
   */
  prefetchOrder: (bag: Bag) => () => void;
  /** Called by the pay buttons. Does nothing while an order is already being placed. */
  placeOrder: (flow: PaymentFlow) => Promise<void>;
  values: OrderFormValues;
  /**
   * Set if the current price is new to the customer. To allow an order at this price, call
   * `setPriceSeen(unseenPrice)`.
   */
  unseenPrice?: string;
  setPriceSeen: (price: string) => void;

  allItems?: readonly DraftOrderItem[];
  appliedManualCouponCode?: string;
  creditCardNumber?: string;
  creditCardType?: string;
  defaultAddress?: Address;
  deliveryMethod?: DeliveryOffer;
  form: OrderForm;
  /** Requests the draft and its prices again. */
  getOrder: () => void;
  handleConfirmOrder: (request: ConfirmOrderInput) => Promise<ConfirmOrderMutation | undefined>;
  handlePlaceOrderError: (refusal: unknown) => Promise<never>;
  handlePlaceOrderSuccess: (
    response: SuccessResponse | null | undefined,
  ) => Promise<SuccessResponse | null | undefined>;
  /** True from the press on the pay button until the outcome is known. */
  isPlacingOrder: boolean;
  isCardSavingAvailable: boolean;
  loadingAddresses: boolean;
  loadingConfirmOrder: boolean;
  loadingPaymentMethods: boolean;
  loadingPlaceOrder: boolean;
  loadingSavedCards: boolean;
  loadingStripe: boolean;
  loyaltyPoints?: number;
  order?: DraftOrder;
  /** Set if the last request for prices has failed. The app repeats the request by itself. */
  orderFailure?: unknown;
  orderLoading: boolean;
  /** True if `order` has no prices for the current values of the form. */
  isUnpriced: boolean;
  paymentMethodLoaded: boolean;
  paymentMethods: readonly PaymentMethod[];
  /** Reloads the address book, and updates the order's addresses. */
  refetchAddresses: () => void;
  refetchPaymentMethods: () => void;
  refetchSavedCards: () => void;
  reset: (values?: OrderFormValues) => void;
  resetDraftOrderId: () => void;
  resetPayment: () => void;
  savedCardId?: string;
  savedCards?: readonly SavedCard[];
  selectedPaymentMethod?: PaymentMethod | null;
  setBillingAddress: (address?: Address | CheckoutAddress | null) => void;
  setCoupon: (code?: string) => void;
  setCreditCardStripePayment: (card: AddCreditCardFormValues) => Promise<void>;
  setDefaultAddress: (address?: Address) => void;
  setHPCICreditCardPayment: (card: AddCreditCardFormValues, saveCard: boolean) => void;
  setHPCISavedCreditCardCVV: (securityCode: string) => void;
  setHPCISavedCreditCardPayment: (savedCardId: string) => void;
  setLoadingPlaceOrder: (isLoading: boolean) => void;
  setLoadingStripe: (isLoading: boolean) => void;
  setPaymentMethod: (method?: PaymentMethod | null) => void;
  setShippingAddress: (address?: Address | null) => void;
  setValue: <Name extends keyof OrderFormValues>(name: Name, value: OrderFormValues[Name]) => void;
  shippingAddress?: CheckoutAddress;
  shippingTotal?: number;
  token?: string;
  updateDeliveryMethod: (methodKeyName: string, price: number) => void;
  logPlaceOrderEvent: <Result>(result?: Result, errorMessage?: string) => Result | undefined;
  handlePlaceOrderEnhancedErrors: <Result>(
    refusal: unknown,
    retry: () => Promise<Result>,
    wasPlacedAgain?: boolean,
  ) => Promise<Result | undefined>;
  handleConfirmOrderEnhancedErrors: (refusal: unknown) => Promise<void>;
  setCanLoadPaymentMethods: (isAllowed: boolean) => void;
  checkForNullResponse: <Result>(result: Result | null | undefined) => Result;
};

/** The part of `CheckoutState` for screens. Only the code that places orders needs the rest. */
export type ScreenCheckout = Omit<
  CheckoutState,
  | 'checkForNullResponse'
  | 'handleConfirmOrder'
  | 'handleConfirmOrderEnhancedErrors'
  | 'handlePlaceOrderEnhancedErrors'
  | 'handlePlaceOrderError'
  | 'handlePlaceOrderSuccess'
>;

const nothing = () => {};
const notOpen = (): never => {
  throw new Error('There is no order in progress');
};

/** Used until the checkout has loaded. Its functions do nothing, or throw. */
export const closedCheckout: ScreenCheckout = {
  openOrder: () => nothing,
  prefetchOrder: () => nothing,
  placeOrder: notOpen,
  values: {},
  setPriceSeen: nothing,
  get form() {
    return notOpen();
  },
  getOrder: nothing,
  isPlacingOrder: false,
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
  refetchAddresses: nothing,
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
