import type { HostedCardInput } from '../../src/data/commerce/generated';
import type { CommerceState, Customer } from './commerceState';

const BRANDS: Record<string, string> = { 3: 'amex', 4: 'visa', 5: 'mastercard', 6: 'discover' };

/** `card` is the card's number, or the id that the payment provider has given to it. */
export const brandOf = (card: string) =>
  BRANDS[card.charAt(0)] ?? /_(mastercard|americanexpress|jcb|unionpay)_/.exec(card)?.[1] ?? 'visa';

/**
 * After a payment: updates when a saved card was last used, or saves a new one if the customer wants that.
 */
export function rememberCard(
  { shop, nextId }: CommerceState,
  { cards }: Customer,
  card: HostedCardInput,
  billingAddressId: number | null | undefined,
) {
  const now = new Date(shop.clock.now()).toISOString();
  const saved = cards.find(({ id }) => id === card.savedCardId);
  if (saved) {
    for (const token of saved.tokens) token.lastUsed = now;
  } else if (card.saveCard) {
    const id = nextId();
    cards.push({
      id: `card-${id}`,
      brand: brandOf(card.cardNumber),
      cardHolderName: card.cardHolderName,
      obfuscatedCardNumber: `************${card.cardNumber.slice(-4)}`,
      billingAddressId: billingAddressId ? String(billingAddressId) : null,
      tokens: [
        {
          id: `token-${id}`,
          token: card.cardNumber,
          tokenizer: 'hostedpci',
          created: now,
          lastUsed: now,
          scope: 'customer',
        },
      ],
      expiration: { month: String(Number(card.expiryMonth)), year: card.expiryYear },
    });
  }
}
