import type { SavedPaymentsRule } from '../../base/settings/featureFlagTable';
import type { PaymentMethodFragment, SavedCardFragment } from '../../data/commerce/generated';

export type SavedCard = SavedCardFragment & {
  /** True if the card expires this month or next month, or has already expired. */
  isExpiring: boolean;
};

const lastUse = ({ tokens }: SavedCardFragment) =>
  Math.max(0, ...tokens.map(({ lastUsed }) => (lastUsed && Date.parse(lastUsed)) || 0));

/** The most recently used card comes first. */
export const sortSavedCardsByLastUsedDate = (
  cards: readonly SavedCardFragment[] | null | undefined,
): SavedCardFragment[] | undefined =>
  cards?.length ? [...cards].sort((one, other) => lastUse(other) - lastUse(one)) : undefined;

/** The hosted page's token for the card. It ends with the card's last digits. */
export const findHostedToken = (card: SavedCardFragment | undefined): string | undefined =>
  card?.tokens.find(({ tokenizer }) => tokenizer === 'hostedpci')?.token;

/** Marks the cards that expire this month or next, and those that have expired. */
export function markExpiringCards(cards: readonly SavedCardFragment[], now: number): SavedCard[] {
  const today = new Date(now);
  const monthAfterNext = new Date(today.getFullYear(), today.getMonth() + 2).getTime();
  return cards.map((card) => {
    const { month, year } = card.expiration;
    const expiry = new Date(Number(year), Number(month) - 1).getTime();
    return { ...card, isExpiring: !(expiry >= monthAfterNext) };
  });
}

/** Whether cards can be saved and used for an order to this country. */
export const canSaveCards = (
  methods: readonly PaymentMethodFragment[],
  countryCode: string,
  { isAllCountriesEnabled, enabledCountries, enabledTokenizers }: SavedPaymentsRule,
): boolean =>
  methods.some(({ tokenizer }) => tokenizer && enabledTokenizers?.includes(tokenizer.name)) &&
  (isAllCountriesEnabled === true || Boolean(enabledCountries?.includes(countryCode)));
