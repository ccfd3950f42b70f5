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

const results = {
  paid: { paymentIntent: { status: 'Succeeded' } },
  canceled: fail('Canceled', 'The payment has been canceled'),
  refused: fail('Failed', 'The provided PaymentMethod has failed authentication.', {
    stripeErrorCode: 'payment_intent_authentication_failure',
    type: 'invalid_request_error',
  }),
  // A lost connection has no `type`: the SDKs give one only to errors of the provider's server.
  lost: fail('Failed', 'The network connection was lost.'),
};

export function createPaymentProvider({ platform, system, complain, hasApplePay = false }) {
  let account;
  /** The last digits of the card in the provider's field. */
  let card = '4242';
  /** What the customer will do on the next pages. */
  const plans = [];
  let comeBackByLink;

  /** `result` is a member of `results`, `away` the time in another app, in milliseconds. */
  async function visitPage(returnLink) {
    const { result = 'paid', away = 0 } = plans.shift() ?? {};
    const isReturned = result === 'paid' && platform === 'ios';
    const returned = new Promise((done) => (comeBackByLink = done));
    const follow = () => isReturned && system.emitLink(returnLink);
    // On Android, the page is another activity, so the app is in the background even without another app. On iOS,
    // the app itself shows the page.
    if (platform === 'android' || away) await system.doOutside(follow, away);
    else follow();
    // That the page waits for the app to pass on the link is a guess: the SDK's own source isn't in the package.
    if (isReturned) await returned;
    await wait(ANSWER_TIME);
    return results[result];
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
        confirmPayment: afterStart(() => visitPage(`${account.urlScheme}://safepay`)),
        handleNextAction: afterStart((_secret, returnLink) => visitPage(returnLink)),
        async handleURLCallback(link) {
          comeBackByLink?.();
          return link.includes('safepay');
        },
        isPlatformPaySupported: async () => hasApplePay,
      },
    },
  };
}
