import { isSessionError, serverErrorsOf } from '../data/errors/serverErrors';
import { isOutcomeUnknown } from '../data/errors/unknownOutcome';
import { session } from './session';

export const hasSessionError = (failure: unknown) => serverErrorsOf(failure).some(isSessionError);

/**
 * If the server refuses the mutation because the session has expired, waits for the silent login and sends
 * the mutation again.
 */
async function sendWithSession<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  const token = session.currentToken();
  try {
    return await send();
  } catch (failure) {
    if (!token || !hasSessionError(failure) || !(await session.waitForNewToken(token)))
      throw failure;
    return send();
  }
}

type LookUpOptions<Answer> = {
  /** Identifies the mutation, such as "add 1234 to the bag". */
  name: string;
  /**
   * Checks on the server whether the mutation was done. Any comparison must be with what the screen showed
   * before the mutation. Resolves to the result, or to undefined if the mutation wasn't done. Rejects if the
   * server can't be reached.
   */
  lookUp: () => Promise<Answer | undefined>;
  /**
   * Calls `lookUp` after a refusal, too. For mutations that work only once, such as a deletion: the server
   * refuses them if they were already done, by an earlier attempt or on another device.
   */
  lookUpRefusals?: boolean;
};

type Change<Answer> = {
  /** Resolves to the server's result. If that is missing, the outcome is unknown. */
  send: () => Promise<Answer | null | undefined>;
} & (LookUpOptions<Answer> | { [Member in keyof LookUpOptions<Answer>]?: never });

/**
 * The `lookUp` of each mutation whose outcome is still unknown. The next attempt begins with this `lookUp`,
 * because only this one knows the state before the mutation.
 */
const pendingLookUps = new Map<string, () => Promise<unknown>>();

/**
 * Sends a mutation. If the outcome is unknown, such as after a timeout, `lookUp` checks it, so that a second
 * attempt doesn't do the mutation twice. If `lookUp` fails, too, the next attempt begins with it.
 */
export async function sendChange<Answer>({
  send,
  lookUp,
  lookUpRefusals = false,
  name = '',
}: Change<Answer>): Promise<Answer> {
  const lookUpLast = pendingLookUps.get(name);
  if (lookUpLast) {
    const found = await lookUpLast();
    pendingLookUps.delete(name);
    // The same `name` means the same mutation, so the result has the same type.
    if (found !== undefined) return found as Answer;
  }
  try {
    const answer = await sendWithSession(send);
    if (answer === null || answer === undefined) throw new Error('The shop gave no answer');
    return answer;
  } catch (failure) {
    if (!lookUp || !(lookUpRefusals || isOutcomeUnknown(failure))) throw failure;
    const found = await lookUp().catch(() => {
      pendingLookUps.set(name, lookUp);
      return undefined;
    });
    if (found === undefined) throw failure;
    return found;
  }
}
