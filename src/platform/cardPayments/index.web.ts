import { describeCard, typedCard } from '../cardField/typedCard.web';
import { fakeRequest } from '../fake.web';
import { incomingEvents } from '../incomingEvents.web';
import { leaveApp, returnToApp } from '../pageVisibility.web';
import type { CardPayments } from './contract';

const TIME_AWAY = 50;

/** Completes the payment for which the customer has left the app. */
let finishPayment = () => {};

/**
 * Imitates a payment outside the app: the customer leaves and comes back. The payment succeeds unless a
 * tester has set another answer.
 */
const pay: CardPayments['confirmRedirectPayment'] = async (_type, clientSecret) => {
  if (!clientSecret) return { error: { code: 'Failed', message: 'There is no such payment' } };
  const hasPage = typeof document !== 'undefined';
  if (hasPage) leaveApp();
  setTimeout(() => {
    if (hasPage) returnToApp();
    incomingEvents.emit('link', `korvel://safepay/?payment_intent_client_secret=${clientSecret}`);
  }, TIME_AWAY);
  return new Promise((resolve) => {
    finishPayment = () => resolve({ status: 'Succeeded' });
  });
};

/** Payment methods belong to the account that created them. */
let account = 'local';

export const cardPayments: CardPayments = {
  initialise: fakeRequest('cardPayments.initialise', ({ accountId }) => {
    account = accountId.replace(/^acct_/, '');
  }),
  createCardPaymentMethod: fakeRequest('cardPayments.createCardPaymentMethod', () => {
    const card = typedCard.read();
    // Unit tests place orders without typing a card.
    if (!card) return { paymentMethodId: 'pm_local_4242' };
    const { brand, last4 } = describeCard(card);
    return { paymentMethodId: `pm_${account}_${brand.toLowerCase()}_${last4}` };
  }),
  createRedirectPaymentMethod: fakeRequest('cardPayments.createRedirectPaymentMethod', (type) => ({
    paymentMethodId: `pm_${account}_${type.toLowerCase()}`,
  })),
  authenticate: fakeRequest('cardPayments.authenticate', () => ({})),
  confirmRedirectPayment: fakeRequest('cardPayments.confirmRedirectPayment', pay),
  // The app asks only after an error. Unless a tester has set another answer, the payment was refused.
  fetchStatus: fakeRequest('cardPayments.fetchStatus', () => 'RequiresPaymentMethod'),
  completeReturn: fakeRequest('cardPayments.completeReturn', () => finishPayment()),
};
