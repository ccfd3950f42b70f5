/*
 * Lists the payment methods of a country, and reads and deletes a customer's saved cards. The
 * methods are built anew from the country code and need no session, while the cards belong to the
 * session's customer. The two provider accounts link the parts: accountOf puts one into each
 * Stripe tokenizer, and checkAccount later compares it with the account named in a payment
 * method's id.
 */
import type { PaymentMethodFragment } from '../../src/data/commerce/generated';
import { inEachLanguage } from '../data/texts';
import type { Order } from './commerceState';
import { refusal } from './refusal';
import type { CommerceResolvers } from './resolvers';
import type { Session } from './session';

/**
 * The defaults suit most of the cards below; amex differs in both lengths.
 */
const card = (name: string, cvvLength = 3, numberLengths = [16]) => ({
  name,
  cvvLength,
  numberLengths,
});
const CARDS = [
  card('visa'),
  card('mastercard'),
  card('amex', 4, [15]),
  card('discover'),
  card('jcb'),
  card('unionpay', 3, [16, 19]),
];

/** The payment provider charges British orders through a separate account. */
const accountOf = (country: string) =>
  country.toLowerCase() === 'gb' ? 'acct_local_uk' : 'acct_local_world';

/** Refuses a card that was entered for the provider's other account. */
export function checkAccount(paymentMethodId: string, { shippingAddress }: Order) {
  // Only ids that name an account are compared; for others readFor stays undefined. An id that
  // starts with pm_local_uk_ is refused for an order shipped to the US, whose account is
  // acct_local_world.
  const [, readFor] = /^pm(_local_(?:uk|world))_/.exec(paymentMethodId) ?? [];
  if (readFor && accountOf(shippingAddress.countryCode) !== `acct${readFor}`) {
    throw refusal('PaymentMethodUnavailable', 'The account knows no such card');
  }
}

/**
 * The overrides are spread last, so they replace the null defaults. Only Stripe gets a key and an
 * account.
 */
const tokenizer = (
  name: string,
  country: string,
  more: Partial<PaymentMethodFragment['tokenizer']> = {},
) => ({
  name,
  publishableKey: name === 'stripe' ? 'pk_test_local_shop' : null,
  accountId: name === 'stripe' ? accountOf(country) : null,
  apiUrl: null,
  dataClientId: null,
  supportedLocales: null,
  ...more,
});

const HOSTED_CARDS = ['ca', 'us'];
const KLARNA_COUNTRIES = ['ca', 'us', 'gb', 'de', 'fr', 'it', 'es', 'nl', 'au'];

/** Some countries use the hosted card page and others the provider's card form, so that both can be tried. */
function paymentMethodsOf(countryCode: string): PaymentMethodFragment[] {
  // The country lists are in lower case, so US and us must give the same methods.
  const country = countryCode.toLowerCase();
  // Here, too, the overrides come last: PayPal uses them to remove the tokenizer and to name its
  // own processor.
  const method = (
    name: string,
    priority: number,
    tokenizerName: string,
    more: Partial<PaymentMethodFragment> = {},
  ): PaymentMethodFragment => ({
    name,
    priority,
    brands: null,
    tokenizer: tokenizer(tokenizerName, country),
    processor: { id: tokenizerName === 'stripe' ? `stripe-${name}` : 'firstdata' },
    ...more,
  });
  // The tokenizer also decides the processor: stripe-credit with Stripe, firstdata with the hosted
  // page.
  const cards = method('credit', 1, HOSTED_CARDS.includes(country) ? 'hostedpci' : 'stripe', {
    brands: CARDS,
  });
  const applePay = method('applePay', 3, country === 'jp' ? 'firstdata' : 'stripe', {
    brands: CARDS.filter(({ name }) => ['visa', 'mastercard', 'amex'].includes(name)),
  });
  // For Canada the locales are fr-CA for French and en-CA for the other languages.
  const klarna = method('klarna', 4, 'stripe', {
    tokenizer: tokenizer('stripe', country, {
      apiUrl: 'https://messaging.korvel.example/v1/messages',
      dataClientId: 'local-shop',
      supportedLocales: inEachLanguage(
        (language) => `${language === 'fr' ? 'fr' : 'en'}-${country.toUpperCase()}`,
      ),
    }),
  });
  const alipay = method('alipay', 2, country === 'cn' ? 'worldpay' : 'stripe');
  // The list isn't sorted by priority: Apple Pay with 3 stands before Alipay with 2.
  return [
    cards,
    method('paypal', 2, 'paypal', { tokenizer: null, processor: { id: 'paypal' } }),
    applePay,
    ...(KLARNA_COUNTRIES.includes(country) ? [klarna] : []),
    ...(['cn', 'hk', 'mo', 'sg'].includes(country) ? [alipay] : []),
  ];
}

export function createPaymentResolvers(): CommerceResolvers {
  return {
    Query: {
      getPaymentMethods: ({ countryCode }: { countryCode: string }) =>
        paymentMethodsOf(countryCode),
      getSavedCards: ({ customerId }: { customerId: number }, session: Session) =>
        session.require(customerId).cards,
    },
    Mutation: {
      deleteSavedCard: ({ savedCardId }: { savedCardId: string }, session: Session) => {
        const customer = session.require();
        // Checked first, because filtering out an unknown id would change nothing and still report
        // success.
        if (!customer.cards.some(({ id }) => id === savedCardId)) {
          throw refusal('NotFound', 'Card not found');
        }
        // Puts a new array in place, so a reference to the old one still contains the card.
        customer.cards = customer.cards.filter(({ id }) => id !== savedCardId);
        return true;
      },
    },
  };
}
