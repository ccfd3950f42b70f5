import { EPaymentMethod } from '../../../base/enums';
import { lastDigitsDisplay } from '../paymentDisplay';
import type { PaymentMethod } from '../paymentMethods';
import type { SavedCard } from '../savedCards';
import { paymentMethodInfo } from '../paymentMethodInfo';

/** The type of a row: a payment method, or one of the customer's saved cards. */
export const EPaymentType = { ...EPaymentMethod, SAVED_CARD: 'savedCard' } as const;

export type SavedCardOption = {
  type: typeof EPaymentType.SAVED_CARD;
  id: string;
  cardHolderName: string;
  /** Masked, such as "•••• 4242". */
  creditCardLastDigits: string;
  creditCardType: string;
  expirationMonth: string;
  /** Two digits. */
  expirationYear: string;
  isExpiring: boolean;
};

export type WalletType = Exclude<EPaymentMethod, EPaymentMethod.CREDIT_CARD>;

export type PaymentOption =
  | { type: EPaymentMethod.CREDIT_CARD; id: string; brands: string }
  | { type: WalletType; id: string }
  | SavedCardOption;

const toSavedCardOption = (card: SavedCard): SavedCardOption => ({
  type: EPaymentType.SAVED_CARD,
  id: card.id,
  cardHolderName: card.cardHolderName,
  creditCardLastDigits: lastDigitsDisplay(card.obfuscatedCardNumber),
  creditCardType: card.brand,
  expirationMonth: card.expiration.month,
  expirationYear: card.expiration.year.slice(-2),
  isExpiring: card.isExpiring,
});

/** A saved card with missing details isn't shown: the customer could mistake it for another card. */
export const isWholeCard = (card: SavedCardOption): boolean =>
  Object.values(card).every((value) => value !== '');

const isWallet = (method: string): method is WalletType =>
  paymentMethodInfo[method]?.wallet !== undefined;

function toMethodOption({ name, brands }: PaymentMethod): PaymentOption | undefined {
  if (name === EPaymentMethod.CREDIT_CARD) {
    const names = (brands ?? []).map((brand) => brand.name).filter(Boolean);
    return { type: name, id: name, brands: names.join(' · ') };
  }
  return isWallet(name) ? { type: name, id: name } : undefined;
}

type Offer = {
  paymentMethods: readonly PaymentMethod[];
  savedCards: readonly SavedCard[] | undefined;
  isCardSavingAvailable: boolean;
  isApplePaySupported: boolean;
};

/** The payment methods and saved cards to choose from. Saved cards come right after the first method. */
export function listPaymentOptions(offer: Offer): PaymentOption[] {
  const [first, ...others] = offer.paymentMethods
    .filter(({ name }) => name !== EPaymentMethod.APPLE_PAY || offer.isApplePaySupported)
    .flatMap((method) => toMethodOption(method) ?? []);
  const cards = offer.isCardSavingAvailable ? (offer.savedCards ?? []).map(toSavedCardOption) : [];
  return [...(first ? [first] : []), ...cards, ...others];
}
