import { withTimeout } from '../../base/withTimeout';

/** Milliseconds. Banks and wallets end a payment sooner that nobody finishes. */
export const providerTimeouts = { reading: 60 * 1000, paying: 15 * 60 * 1000 };

/** A provider whose client never answers must not hold the checkout for ever: it fails then. */
export async function withProviderTimeout<Answer>(
  what: keyof typeof providerTimeouts,
  answer: Promise<Answer>,
): Promise<Answer> {
  const given = await withTimeout(answer, providerTimeouts[what]);
  if (given === undefined) throw new Error('The provider gave no answer');
  return given;
}
