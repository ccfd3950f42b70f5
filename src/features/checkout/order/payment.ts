import { EPaymentMethod } from '../../../base/enums';
import type { AddCreditCardFormValues } from '../../payments/addCreditCardFormValues';
import type { PaymentMethod } from '../../payments/paymentMethods';
import { findHostedToken, type SavedCard } from '../../payments/savedCards';
import { parseAddress } from '../addressFormats';
import type { OrderFormValues } from '../orderFormValues';
import { withOrderValues, type Facts, type Order } from './order';

/** Fields that a new payment method doesn't clear. */
type Kept =
  | ('draftOrderId' | 'skus' | 'cartToken' | 'coupon' | 'shippingMethodKeyName')
  | ('shippingAddress' | 'billingAddress' | 'paymentMethod')
  | ('customerId' | 'ip' | 'sessionId' | 'languageCode');

/** Clears all other fields when the payment method changes. */
const nothingPaid: Record<Exclude<keyof OrderFormValues, Kept>, undefined> = {
  token: undefined,
  savedCardId: undefined,
  saveCard: undefined,
  creditCardType: undefined,
  creditCardNumber: undefined,
  creditCardLastDigits: undefined,
  tokenizer: undefined,
  paymentProcessor: undefined,
};

export const selectMethod = (order: Order, method: PaymentMethod | null | undefined): Order => ({
  ...withOrderValues(order, { ...nothingPaid, paymentMethod: method?.name ?? '' }),
  method,
  cardBeingTokenized: undefined,
});

export const resetPayment = (order: Order): Order => ({
  ...withOrderValues(selectMethod(order, undefined), {
    billingAddress: undefined,
    paymentMethod: undefined,
  }),
  isMethodChosen: false,
});

/** The services that read and charge the card. */
const getCardServices = (method: PaymentMethod | null | undefined): OrderFormValues => ({
  tokenizer: method?.tokenizer?.name ?? '',
  paymentProcessor: method?.processor?.id ?? '',
});

/**
 * Selects a card that the customer has just typed. If `read` is missing, the payment provider is still
 * creating the card's token.
 */
export function selectNewCard(
  order: Order,
  card: AddCreditCardFormValues,
  read: Pick<OrderFormValues, 'token' | 'saveCard'> | undefined,
): Order {
  const { method, values } = order;
  const { cardType, lastDigits } = card.paymentMethodParams;
  return {
    ...withOrderValues(order, {
      ...nothingPaid,
      ...getCardServices(method),
      ...read,
      billingAddress: values.billingAddress ?? values.shippingAddress,
      creditCardType: cardType ?? undefined,
      creditCardLastDigits: lastDigits ?? undefined,
      paymentMethod: EPaymentMethod.CREDIT_CARD,
    }),
    cardBeingTokenized: read ? undefined : card,
  };
}

type HostedCard = Record<
  'cardHolderName' | 'expiryMonth' | 'expiryYear' | 'cardNumber' | 'securityCode',
  string
>;
const hostedCardToken = (card: HostedCard) => JSON.stringify(card);

/** The year on a card has two digits: this assumes the current century. */
const toFullYear = (lastDigits: string, now: number) =>
  `${String(new Date(now).getFullYear()).slice(0, 2)}${lastDigits}`;

export const typedCardToken = (
  { cardHolderName, expirationDate, paymentMethodParams }: AddCreditCardFormValues,
  now: number,
): string =>
  hostedCardToken({
    cardHolderName,
    expiryMonth: String(Number(expirationDate.expirationMonth)).padStart(2, '0'),
    expiryYear: toFullYear(expirationDate.expirationYear, now),
    cardNumber: paymentMethodParams.cardNumber ?? '',
    securityCode: paymentMethodParams.securityCode ?? '',
  });

const findSavedCard = ({ savedCards }: Facts, savedCardId: string | undefined) => {
  const card = savedCards?.find(({ id }) => id === savedCardId);
  const token = findHostedToken(card);
  return card && token ? { card, token } : undefined;
};

export const savedCardToken = (
  { values }: Order,
  facts: Facts,
  securityCode: string,
): string | undefined => {
  const found = findSavedCard(facts, values.savedCardId);
  if (!found) return undefined;
  const { cardHolderName, expiration } = found.card;
  return hostedCardToken({
    cardHolderName,
    expiryMonth: expiration.month,
    expiryYear: expiration.year,
    cardNumber: found.token,
    securityCode,
  });
};

function billingAddressOf(
  card: SavedCard,
  { removedAddressIds, values }: Order,
  { addresses }: Facts,
) {
  const usable = addresses?.filter(
    ({ id, isValidAddress }) => isValidAddress && !removedAddressIds.includes(id),
  );
  const address =
    usable?.find(({ id }) => id === Number(card.billingAddressId)) ??
    usable?.find(({ defaultBilling }) => defaultBilling);
  return address ? parseAddress(address) : values.shippingAddress;
}

/**
 * Selects a saved card. The customer still has to enter its security code. The card has a token of the hosted card
 * page, so the order doesn't name the services that read and charge new cards.
 */
export function selectSavedCard(order: Order, savedCardId: string, facts: Facts): Order {
  const found = findSavedCard(facts, savedCardId);
  if (!found) return order;
  const { card, token } = found;
  const method = facts.paymentMethods.find(({ name }) => name === EPaymentMethod.CREDIT_CARD);
  return withOrderValues(selectMethod(order, method), {
    billingAddress: billingAddressOf(card, order, facts) ?? order.values.billingAddress,
    savedCardId,
    creditCardType: card.brand,
    creditCardNumber: token,
    creditCardLastDigits: card.obfuscatedCardNumber.slice(-4),
    paymentMethod: EPaymentMethod.CREDIT_CARD,
    saveCard: false,
  });
}

/** Whether both methods are the same. A new card's token is valid only for the account that created it. */
function isSameMethod(
  one: PaymentMethod,
  other: PaymentMethod,
  { values, cardBeingTokenized }: Order,
) {
  const isNewCard = one.name === EPaymentMethod.CREDIT_CARD && !values.savedCardId;
  if (isNewCard && !values.token && !cardBeingTokenized) return one.name === other.name;
  return (
    one.name === other.name &&
    one.tokenizer?.name === other.tokenizer?.name &&
    one.processor?.id === other.processor?.id &&
    (!isNewCard ||
      (one.tokenizer?.accountId === other.tokenizer?.accountId &&
        one.tokenizer?.publishableKey === other.tokenizer?.publishableKey))
  );
}

/** Whether the saved card still exists. True until the saved cards have loaded. */
const isSavedCardKnown = ({ savedCards }: Facts, savedCardId: string) =>
  savedCards?.some(({ id }) => id === savedCardId) ?? true;

/** Keeps the customer's choice while it is offered. Otherwise selects the method that fits best. */
function chooseMethod(order: Order, facts: Facts): Order {
  const { paymentMethods, mostRecentlyUsedSavedCard, lastUsedPaymentMethod } = facts;
  // If the list is loading or has failed to load, keep the chosen method: it may still be offered.
  if (facts.loadingPaymentMethods || paymentMethods.length === 0) return order;

  const { method, values, isMethodChosen } = order;
  const current = method && paymentMethods.find((offered) => isSameMethod(offered, method, order));
  const isOffered = current
    ? !values.savedCardId || facts.isCardSavingAvailable
    : !method && Boolean(values.paymentMethod);
  const kept = current === method ? order : { ...order, method: current };
  if (isOffered && isMethodChosen) return kept;

  const lastUsed = paymentMethods.find(({ name }) => name === lastUsedPaymentMethod);
  if (facts.isLastSavedCardPreferred && lastUsed && mostRecentlyUsedSavedCard) {
    if (lastUsed.name !== EPaymentMethod.CREDIT_CARD) {
      return lastUsed === current ? kept : automatically(selectMethod(order, lastUsed));
    }
    const { id } = mostRecentlyUsedSavedCard;
    return isOffered && values.savedCardId === id
      ? kept
      : automatically(selectSavedCard(order, id, facts));
  }
  if (isOffered) return kept;
  if (lastUsed && lastUsed.name !== EPaymentMethod.CREDIT_CARD) {
    return automatically(selectMethod(order, lastUsed));
  }
  const applePay = facts.isApplePayOffered
    ? paymentMethods.find(({ name }) => name === EPaymentMethod.APPLE_PAY)
    : undefined;
  // Nothing to select or deselect: return the same object.
  if (!applePay && !method && values.paymentMethod === '') return order;
  return automatically(selectMethod(order, applePay));
}

const automatically = (order: Order): Order => ({ ...order, isMethodChosen: false });

/** Deselects a deleted card, and fills in a missing payment method or billing address. */
export function choosePayment(order: Order, facts: Facts): Order {
  const { savedCardId } = order.values;
  const isCardGone = savedCardId && !isSavedCardKnown(facts, savedCardId);
  const next = chooseMethod(isCardGone ? resetPayment(order) : order, facts);

  const card = findSavedCard(facts, next.values.savedCardId)?.card;
  const billingAddress = card && !next.values.billingAddress && billingAddressOf(card, next, facts);
  return billingAddress ? withOrderValues(next, { billingAddress }) : next;
}
