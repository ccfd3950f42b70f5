import { AppState } from 'react-native';

import { withTimeout } from '../../base/withTimeout';

/** In milliseconds. Banks and wallets cancel unfinished payments before these limits. */
export const providerTimeouts = { reading: 60 * 1000, paying: 15 * 60 * 1000 };

/** How long the provider's answer may take after the customer has returned from the bank's app. */
const AFTER_RETURN = 10 * 1000;

/**
 * Throws if the provider's SDK doesn't answer in time: otherwise the checkout would wait for ever. Timers
 * pause in the background, and an overdue one fires at the return, right before the provider's answer. So the
 * answer gets a few more seconds, in which the app must be in front.
 */
export async function withProviderTimeout<Answer>(
  what: keyof typeof providerTimeouts,
  answer: Promise<Answer>,
): Promise<Answer> {
  let given = await withTimeout(answer, providerTimeouts[what]);
  let hasWaitedInFront = false;
  while (given === undefined && !hasWaitedInFront) {
    given = await withTimeout(answer, AFTER_RETURN);
    hasWaitedInFront = AppState.currentState !== 'background';
  }
  if (given === undefined) throw new Error('The provider gave no answer');
  return given;
}
