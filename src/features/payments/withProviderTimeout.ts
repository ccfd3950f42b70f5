import { withTimeout } from '../../base/withTimeout';

/** In milliseconds. Banks and wallets cancel unfinished payments before these limits. */
export const providerTimeouts = { reading: 60 * 1000, paying: 15 * 60 * 1000 };

/** Throws if the provider's SDK doesn't answer in time: otherwise the checkout would wait for ever. */
export async function withProviderTimeout<Answer>(
  what: keyof typeof providerTimeouts,
  answer: Promise<Answer>,
): Promise<Answer> {
  const given = await withTimeout(answer, providerTimeouts[what]);
  if (given === undefined) throw new Error('The provider gave no answer');
  return given;
}
