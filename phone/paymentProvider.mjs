// The payment provider's SDK, and what the customer does on the page of a bank, Klarna or Alipay. Read in
// `StripeSdkModule.kt`, `PaymentLauncherManager.kt`, `Errors.kt` and `StripeSdkImpl.swift` of
// stripe-react-native.
import { wait } from './clock.mjs';

/** The SDK asks the provider how the payment has ended only after the return. In milliseconds. */
const ANSWER_TIME = 500;

const fail = (code, message, details) => ({
  error: {
    ...{ code, message, localizedMessage: message },
    ...{ declineCode: null, stripeErrorCode: null, type: null, ...details },
  },
});

const intent = (status) => ({ paymentIntent: { status } });
const lost = (code) => fail(code, 'The network connection was lost.');

/**
 * How a visit can end: the payment's status with the provider, and what the SDK tells the app. Neither a refusal nor
 * a lost connection has a `type`: the SDKs give one only to errors of the provider's server.
 */
const results = {
  paid: { status: 'Succeeded', answer: intent('Succeeded') },
  canceled: {
    status: 'RequiresPaymentMethod',
    answer: fail('Canceled', 'The payment has been canceled'),
  },
  refused: {
    status: 'RequiresPaymentMethod',
    answer: fail('Failed', 'The provided PaymentMethod has failed authentication.'),
  },
  /** The customer has paid, but the connection is dead after the return. */
  'paid, then lost': { status: 'Succeeded', answer: lost('Failed') },
  /** The connection dies before the customer has paid. */
  lost: { status: 'RequiresAction', answer: lost('Failed') },
};

export function createPaymentProvider({ platform, system, complain, hasApplePay = false }) {
  let account;
  /** The last digits of the card in the provider's field. */
  let card = '4242';
  /** What the customer will do on the next pages. */
  const plans = [];
  /** The status of each payment, by its client secret. */
  const statuses = {};
  /** The connection is dead: the next question to the provider gets lost, too. */
  let isLost = false;
  let comeBackByLink;

  /** `result` is a member of `results`, `away` the time in another app, in milliseconds. */
  async function visitPage(secret, returnLink) {
    const { result = 'paid', away = 0 } = plans.shift() ?? {};
    const { status, answer } = results[result];
    const isReturned = status === 'Succeeded' && platform === 'ios';
    const returned = new Promise((done) => (comeBackByLink = done));
    const follow = () => isReturned && system.emitLink(returnLink);
    // On Android, the page is another activity, so the app is in the background even without another app. On iOS,
    // the app itself shows the page.
    if (platform === 'android' || away) await system.doOutside(follow, away);
    else follow();
    // That the page waits for the app to pass on the link is a guess: the SDK's own source isn't in the package.
    if (isReturned) await returned;
    await wait(ANSWER_TIME);
    statuses[secret] = status;
    isLost = result.endsWith('lost');
    return answer;
  }

  /** On Android, the SDK's `stripe` is a `lateinit` variable: too early a call ends the app. */
  const afterStart =
    (act) =>
    async (...values) => {
      if (account) return act(...values);
      if (platform === 'android') {
        complain('The app has crashed: lateinit property stripe has not been initialized');
      }
      return fail('Failed', 'You did not provide an API key.', { type: 'invalid_request_error' });
    };

  return {
    typeCard: (lastDigits) => void (card = lastDigits),
    planVisit: (plan) => void plans.push(plan),
    modules: {
      StripeSdk: {
        async initialise(chosen) {
          account = chosen;
        },
        createPaymentMethod: afterStart(async ({ paymentMethodType: type }) => {
          const name = type === 'Card' ? `visa_${card}` : type.toLowerCase();
          const owner = account.stripeAccountId.replace(/^acct_/, '');
          return { paymentMethod: { id: `pm_${owner}_${name}` } };
        }),
        confirmPayment: afterStart((secret) => visitPage(secret, `${account.urlScheme}://safepay`)),
        handleNextAction: afterStart(visitPage),
        retrievePaymentIntent: afterStart(async (secret) => {
          await wait(ANSWER_TIME);
          if (isLost || !system.isConnected()) {
            isLost = false;
            return lost('Unknown');
          }
          const status = statuses[secret];
          return status
            ? intent(status)
            : fail('Unknown', 'No such payment_intent', { type: 'invalid_request_error' });
        }),
        async handleURLCallback(link) {
          comeBackByLink?.();
          return link.includes('safepay');
        },
        isPlatformPaySupported: async () => hasApplePay,
      },
    },
  };
}
