/** Milliseconds. Banks and wallets end a payment sooner that nobody finishes. */
export const providerTimes = { reading: 60 * 1000, paying: 15 * 60 * 1000 };

/** A provider whose client never answers must not hold the checkout for ever: it fails then. */
export const inProviderTime = <Answer>(what: keyof typeof providerTimes, answer: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const timer = setTimeout(reject, providerTimes[what], new Error('The provider gave no answer'));
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
