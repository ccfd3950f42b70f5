import { EPaymentMethod } from '../../../base/enums';
import { lastDigitsDisplay } from '../paymentDisplay';
import type { PaymentMethod, SavedCard } from '../paymentMethods';

export enum EPaymentType {
  CREDIT_CARD = 'credit',
  SAVED_CARD = 'savedCard',
  PAYPAL = 'paypal',
  ALIPAY = 'alipay',
  APPLE_PAY = 'applePay',
  KLARNA = 'klarna',
}

export type SavedCardOption = {
  type: EPaymentType.SAVED_CARD;
  id: string;
  cardHolderName: string;
  /** Masked. */
  creditCardLastDigits: string;
  creditCardType: string;
  expirationMonth: string;
  /** Two digits. */
  expirationYear: string;
  isExpiring: boolean;
};

export type WalletType =
  EPaymentType.PAYPAL | EPaymentType.ALIPAY | EPaymentType.APPLE_PAY | EPaymentType.KLARNA;

/** One row of the list. */
export type PaymentOption =
  | { type: EPaymentType.CREDIT_CARD; id: string; brands: string }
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

/** One that lacks something would be taken for another card. */
export const isWholeCard = (card: SavedCardOption): boolean =>
  Object.values(card).every((value) => value !== '');

const wallets: { readonly [method: string]: WalletType | undefined } = {
  [EPaymentMethod.PAYPAL]: EPaymentType.PAYPAL,
  [EPaymentMethod.ALIPAY]: EPaymentType.ALIPAY,
  [EPaymentMethod.APPLE_PAY]: EPaymentType.APPLE_PAY,
  [EPaymentMethod.KLARNA]: EPaymentType.KLARNA,
};

function toMethodOption({ name, brands }: PaymentMethod): PaymentOption | undefined {
  if (name === EPaymentMethod.CREDIT_CARD) {
    const names = (brands ?? []).map((brand) => brand.name).filter(Boolean);
    return { type: EPaymentType.CREDIT_CARD, id: name, brands: names.join(' · ') };
  }
  const type = wallets[name];
  return type && { type, id: name };
}

type Offer = {
  paymentMethods: readonly PaymentMethod[];
  savedCards: readonly SavedCard[] | undefined;
  isCardSavingAvailable: boolean;
  isApplePaySupported: boolean;
};

/** What the customer can choose from. Saved cards come right after the shop's first method. */
export function listPaymentOptions(offer: Offer): PaymentOption[] {
  const [first, ...others] = offer.paymentMethods
    .filter(({ name }) => name !== EPaymentMethod.APPLE_PAY || offer.isApplePaySupported)
    .flatMap((method) => toMethodOption(method) ?? []);
  const cards = offer.isCardSavingAvailable ? (offer.savedCards ?? []).map(toSavedCardOption) : [];
  return [...(first ? [first] : []), ...cards, ...others];
}
