import type { UseFormReturn } from 'react-hook-form';

import type { ConfirmOrderInput, ConfirmOrderMutation } from '../../data/commerce/generated';
import type { Address } from '../addresses/savedAddresses';
import type { AddCreditCardFormValues } from '../payments/addCreditCardFormValues';
import type { PaymentFlow } from '../payments/paymentFlow';
import type { PaymentMethod } from '../payments/paymentMethods';
import type { SavedCard } from '../payments/savedCards';
import type { CheckoutAddress, OrderFormValues } from './orderFormValues';
import type { DeliveryOffer, DraftOrder, DraftOrderItem, SuccessResponse } from './draftOrderTypes';

/** Reads and checks the order form; what is chosen is written through the setters of `CheckoutState`. */
type OrderForm = Omit<UseFormReturn<OrderFormValues>, 'formState'>;

type Bag = { skus?: readonly string[]; cartToken?: string };

/** The order in progress. The operations never change. */
export type CheckoutState = {
  /** The checkout shows these pieces until the function that it gives back is called. */
  openOrder: (bag: Bag) => () => void;
  /** The same before there is a screen, which then takes the order over by opening it. */
  prefetchOrder: (bag: Bag) => () => void;
  /** What the pay buttons call. Nothing happens while an attempt is open. */
  placeOrder: (flow: PaymentFlow) => Promise<void>;
  values: OrderFormValues;
  /** A price that the customer has not had the time to read. Until `setPriceSeen` names it, it is not ordered. */
  unseenPrice?: string;
  setPriceSeen: (price: string) => void;

  allItems?: readonly DraftOrderItem[];
  appliedManualCouponCode?: string;
  creditCardNumber?: string;
  creditCardType?: string;
  defaultAddress?: Address;
  deliveryMethod?: DeliveryOffer;
  form: OrderForm;
  getOrder: () => void;
  handleConfirmOrder: (request: ConfirmOrderInput) => Promise<ConfirmOrderMutation | undefined>;
  handlePlaceOrderError: (refusal: unknown) => Promise<never>;
  handlePlaceOrderSuccess: (
    response: SuccessResponse | null | undefined,
  ) => Promise<SuccessResponse | null | undefined>;
  /** An order is being placed: from the press until its end is known. */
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
  /** What the last request for a price failed with; it is repeated by itself. */
  orderFailure?: unknown;
  orderLoading: boolean;
  /** The shop has not priced the order as it now stands: what `order` says of prices is another one's. */
  isUnpriced: boolean;
  paymentMethodLoaded: boolean;
  paymentMethods: readonly PaymentMethod[];
  /** Reads the customer's address book anew; the order follows it. */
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

/** The order as every screen reads and changes it: without the steps that the gate alone takes. */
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

/** Before anybody can order: there is nothing to read and nothing to change. */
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
