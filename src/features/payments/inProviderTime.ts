/** Banks and wallets end a payment that nobody finishes before that. */
export const PROVIDER_TIME = 15 * 60 * 1000;

/** A provider whose client never answers must not hold the order for ever: its outcome is unknown then. */
export const inProviderTime = <Answer>(answer: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const timer = setTimeout(reject, PROVIDER_TIME, new Error('The provider gave no answer'));
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
