import type { StartedPayment } from '../../../base/storage/storedValues';
import type { DraftOrderInput, DraftOrderResponseFragment } from '../../../data/commerce/generated';
import type { ServerError } from '../../../data/errors/serverErrors';
import type { Language } from '../../../i18n/languages';
import type { Address } from '../../addresses/savedAddresses';
import type { AddCreditCardFormValues } from '../../payments/addCreditCardFormValues';
import type { PaymentMethod } from '../../payments/paymentMethods';
import type { SavedCard } from '../../payments/savedCards';
import type { DraftOrder, DraftOrderItem } from '../draftOrderTypes';
import type { CheckoutAddress, OrderFormValues } from '../orderFormValues';
import type { Report } from './reports';

/** What others own and the order follows. */
export type Facts = {
  /** 0 for a guest. */
  customerId: number;
  languageCode: Language;
  /** The shopping country. */
  country: string;
  deviceId: string;
  addresses: readonly Address[] | undefined;
  loadingAddresses: boolean;
  defaultAddress: Address | undefined;
  paymentMethods: readonly PaymentMethod[];
  loadingPaymentMethods: boolean;
  paymentMethodLoaded: boolean;
  savedCards: readonly SavedCard[] | undefined;
  loadingSavedCards: boolean;
  isCardSavingAvailable: boolean;
  mostRecentlyUsedSavedCard: SavedCard | undefined;
  lastUsedPaymentMethod: string;
  isApplePayOffered: boolean;
  isLastSavedCardPreferred: boolean;
  /** How often in a row a draft is made anew without the pieces that can't be had. */
  maxDraftRetries: number;
  /** Also other customers'. */
  startedPayments: readonly StartedPayment[];
};

/** The pieces that a checkout was opened with. Each opening has its own record. */
type Bag = { skus?: readonly string[]; cartToken?: string };

export type Order = {
  values: OrderFormValues;
  /** The chosen record; the values know only its name. */
  method: PaymentMethod | null | undefined;
  /** The customer's own choice is not replaced while it is still offered. */
  isMethodChosen: boolean;
  /** Typed and chosen, while the provider still reads it. Whoever chooses anew, or comes after, lets go of it. */
  cardBeingTokenized: AddCreditCardFormValues | undefined;

  /** The last accepted answer, shown while a newer one is awaited. */
  draft: DraftOrder | undefined;
  allItems: readonly DraftOrderItem[] | undefined;
  /** What that draft was made of. */
  draftSkus: readonly string[];
  /** What its prices hold for: the request that the form amounted to once it had followed the answer. */
  pricedInput: DraftOrderInput | undefined;
  /** Number of the newest request, or of the moment when the draft was given up. */
  latestRequestNumber: number;
  /** Number of the request that `draft` answers. */
  answeredRequestNumber: number;
  isAwaited: boolean;
  /** What is awaited repeats a failed request by itself: nobody has to wait for it. */
  isRepeated: boolean;
  /** What the last request for a price failed with, until one is answered. */
  failure: unknown;
  /** In a row: after a draft that was gone or locked, and after pieces that can't be had. */
  recreations: number;
  removals: number;
  /** Price of the chosen delivery. */
  shippingTotal: number | undefined;
  /** The last price that was in sight for a second, see `priceOf`. */
  priceSeen: string | undefined;

  /** The addresses that the order has followed last, and the ids of those that are gone since. */
  addressBook: readonly Address[];
  removedAddressIds: readonly number[];

  /** Of the checkout that is open. */
  bag: Bag | undefined;
  madeFor: Pick<Facts, 'customerId' | 'languageCode' | 'country'> | undefined;
  /** An attempt to pay is open. Until it has settled, the order stays as it is. */
  isPlacingOrder: boolean;
  /** What was chosen meanwhile. */
  postponed: readonly OrderEvent[];
};

export type DraftRequest = {
  number: number;
  /** Of the draft that is changed; without it a new one is made. */
  id?: string;
  input: DraftOrderInput;
  /** Its outcome is logged in analytics. */
  isLogged: boolean;
  /** Nobody has pressed anything: that it fails once more is no news. */
  isRepeated?: boolean;
};

export type OrderEvent =
  | { type: 'factsChanged' }
  | { type: 'opened'; bag: Bag }
  | { type: 'closed'; bag: Bag }
  | { type: 'asked'; isLogged?: boolean }
  /** By itself, after a failure. */
  | { type: 'askedAgain' }
  | { type: 'draftDropped' }
  | { type: 'priceSeen'; price: string }
  | { type: 'addressChosen'; address: Address | null | undefined }
  | { type: 'billingAddressChosen'; address: Address | CheckoutAddress }
  | { type: 'deliveryChosen'; methodKeyName: string; price: number }
  | { type: 'couponEntered'; code: string | undefined }
  | { type: 'methodChosen'; method: PaymentMethod | null | undefined }
  | { type: 'savedCardChosen'; id: string }
  /** Its owner has the card at hand. */
  | { type: 'codeVerified'; securityCode: string }
  /** The hosted page has read the card before; the provider reads it now. */
  | {
      type: 'cardTyped';
      card: AddCreditCardFormValues;
      read?: { token: string; saveCard: boolean };
    }
  /** The provider has read this card, or could not. */
  | { type: 'cardRead'; card: AddCreditCardFormValues; token: string | undefined }
  /** A screen's own value. */
  | { type: 'entered'; values: OrderFormValues }
  /** What the phone and the open attempt bring. */
  | { type: 'filled'; values: OrderFormValues }
  | { type: 'paymentReset' }
  | { type: 'reset'; values: OrderFormValues }
  | { type: 'answered'; request: DraftRequest; response: DraftOrderResponseFragment }
  | { type: 'refused'; request: DraftRequest; failure: unknown }
  | { type: 'attemptOpened' }
  /** The open attempt needs a draft, or another one. */
  | { type: 'draftNeeded'; isNew: boolean; isLogged: boolean }
  | { type: 'attemptSettled'; mayBeOrdered: boolean }
  /** The order exists, and events and confirmation have taken what they need of it. */
  | { type: 'placed' };

export type OrderEffect =
  | { type: 'requestDraft'; request: DraftRequest }
  | {
      type: 'logDraft';
      request: DraftRequest;
      draft?: DraftOrder;
      itemCount: number;
      error?: ServerError;
    }
  /** A payment was started for this draft, and the shop doesn't know it any more. */
  | { type: 'startedDraftGone'; id: string }
  | { type: 'readDeviceAddress' }
  /** The form forgets its errors, too. */
  | { type: 'clearForm' }
  | Report;

export type Step = { order: Order; effects: readonly OrderEffect[] };

export const noOrder: Order = {
  values: {},
  method: undefined,
  isMethodChosen: false,
  cardBeingTokenized: undefined,
  draft: undefined,
  allItems: undefined,
  draftSkus: [],
  pricedInput: undefined,
  latestRequestNumber: 0,
  answeredRequestNumber: 0,
  isAwaited: false,
  isRepeated: false,
  failure: undefined,
  recreations: 0,
  removals: 0,
  shippingTotal: undefined,
  priceSeen: undefined,
  addressBook: [],
  removedAddressIds: [],
  bag: undefined,
  madeFor: undefined,
  isPlacingOrder: false,
  postponed: [],
};

/** What a customer agrees to by a press: so much, for these pieces. */
export const getPriceKey = ({ draft, draftSkus }: Order): string | undefined =>
  draft && [draft.prices.total, draft.currency.code, ...draftSkus].join();

/** Only a price that the customer has had the time to read is ordered. */
export const isPriceSeen = (order: Order): boolean =>
  order.draft !== undefined && getPriceKey(order) === order.priceSeen;

export const only = (order: Order): Step => ({ order, effects: [] });

/** The same order with other values; an absent field is an empty one. */
export const withOrderValues = (order: Order, values: OrderFormValues): Order => ({
  ...order,
  values: { ...order.values, ...values },
});
