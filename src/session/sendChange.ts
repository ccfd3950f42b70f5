import { isSessionError, serverErrorsOf } from '../data/errors/serverErrors';
import { isOutcomeUnknown } from '../data/errors/unknownOutcome';
import { session } from './session';

export const hasSessionError = (failure: unknown) => serverErrorsOf(failure).some(isSessionError);

/**
 * If only the session had expired, the server has done nothing. Then this waits for the silent login and
 * sends again.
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
   * Checks on the server whether the mutation was done, by comparing with what the customer saw at the press.
   * Resolves to the result if it was done, else to undefined. Rejects if the server can't be reached.
   */
  lookUp: () => Promise<Answer | undefined>;
  /**
   * Calls `lookUp` after a refusal, too. For mutations that work only once, such as a deletion: the server
   * also refuses them if an earlier attempt, or the customer on another device, has already done them.
   */
  lookUpRefusals?: boolean;
};

type Change<Answer> = {
  /** Resolves to the server's result. If that is missing, the outcome is unknown. */
  send: () => Promise<Answer | null | undefined>;
} & (LookUpOptions<Answer> | { [Member in keyof LookUpOptions<Answer>]?: never });

/**
 * The `lookUp` of each mutation whose outcome is still unknown. The next attempt must use this one, because
 * it compares with the state before the mutation.
 */
const pendingLookUps = new Map<string, () => Promise<unknown>>();

/**
 * Sends a mutation. If its outcome is unknown, such as after a timeout, `lookUp` finds out first: so after a
 * failure the customer may safely try again. If `lookUp` fails too, the next attempt begins with it.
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
