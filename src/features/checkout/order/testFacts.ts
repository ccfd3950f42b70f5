import { Language } from '../../../i18n/languages';
import type { Address } from '../../addresses/savedAddresses';
import type { AddCreditCardFormValues } from '../../payments/addCreditCardFormValues';
import type { PaymentMethod } from '../../payments/paymentMethods';
import type { SavedCard } from '../../payments/savedCards';
import type { Facts } from './order';

export const method = (name: string, tokenizer = 'hostedpci', priority = 1): PaymentMethod => ({
  ...{ name, priority, brands: null, processor: { id: `${tokenizer}-${name}` } },
  tokenizer: {
    ...{ name: tokenizer, publishableKey: null, accountId: null },
    ...{ apiUrl: null, dataClientId: null, supportedLocales: null },
  },
});
export const card = (id: string, tokenizer = 'hostedpci', billingAddressId = '7'): SavedCard => ({
  ...{ id, brand: 'visa', cardHolderName: 'Mina Okafor', billingAddressId, isExpiring: false },
  obfuscatedCardNumber: '************4242',
  expiration: { month: '1', year: '2040' },
  tokens: [{ id, token: `token-${id}`, tokenizer, created: null, lastUsed: null, scope: null }],
});
export const address = (id: number, more: Partial<Address> = {}): Address => ({
  ...{ id, firstName: 'Mina', lastName: 'Okafor', address1: '1', address2: null, address3: null },
  ...{ countryCode: 'US', stateCode: null, city: 'Y', postCode: '1', phone: '1' },
  ...{ defaultBilling: false, defaultShipping: false, isValidAddress: true, ...more },
});

export const typed: AddCreditCardFormValues = {
  cardHolderName: 'Mina Okafor',
  expirationDate: { expirationMonth: '3', expirationYear: '29' },
  paymentMethodParams: {
    ...{ cardType: 'visa', lastDigits: '1111', cardNumber: 'mapped', securityCode: 'code' },
  },
};

export const offered = ['credit', 'paypal', 'applePay'].map((name) => method(name));
/** A customer with two saved cards and no address. */
export const facts: Facts = {
  ...{ customerId: 1001, languageCode: Language.en, country: 'us', deviceId: '0123456789abcdef' },
  ...{ addresses: [], loadingAddresses: false, defaultAddress: undefined },
  ...{ paymentMethods: offered, loadingPaymentMethods: false, paymentMethodLoaded: true },
  ...{ savedCards: [card('new'), card('old')], loadingSavedCards: false },
  ...{ isCardSavingAvailable: true, mostRecentlyUsedSavedCard: card('new') },
  ...{ lastUsedPaymentMethod: '', isApplePayOffered: false, isLastSavedCardPreferred: false },
  ...{ maxDraftRetries: 0, startedPayments: [] },
};
