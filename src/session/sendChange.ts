import { failedWithSessionError } from '../data/errors/serverErrors';
import { isOutcomeUnknown } from '../data/errors/unknownOutcome';
import { session } from './session';

/**
 * If the server refuses the mutation because the session has expired, waits for the silent login and sends
 * the mutation again.
 */
async function sendWithSession<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  const token = session.currentToken();
  try {
    return await send();
  } catch (failure) {
    if (!token || !failedWithSessionError(failure) || !(await session.waitForNewToken(token)))
      throw failure;
    return send();
  }
}

type LookUpOptions<Answer> = {
  /** Identifies the mutation, such as "add 1234 to the bag". */
  name: string;
  /**
   * Looks up the mutation's result on the server. Undefined means that the mutation wasn't done. Compare only
   * with data from before the mutation.
   */
  lookUp: () => Promise<Answer | undefined>;
  /**
   * For mutations that can be done only once, such as a deletion. If the server refuses one, `lookUp` checks
   * whether it was already done.
   */
  lookUpRefusals?: boolean;
};

type Change<Answer> = {
  /** Resolves to the server's result. If that is missing, the outcome is unknown. */
  send: () => Promise<Answer | null | undefined>;
} & (LookUpOptions<Answer> | { [Member in keyof LookUpOptions<Answer>]?: never });

/**
 * Mutations whose outcome is still unknown. The first `lookUp` is kept, because it knows the data from before
 * the mutation.
 */
const pendingLookUps = new Map<string, () => Promise<unknown>>();

/**
 * Sends a mutation. If the outcome is unknown, `lookUp` checks whether the mutation was done. If `lookUp`
 * fails, the next attempt begins with `lookUp`.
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
