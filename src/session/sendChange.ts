import { isSessionError, serverErrorsOf } from '../data/errors/serverErrors';
import { isOutcomeUnknown } from '../data/errors/unknownOutcome';
import { session } from './session';

export const hasSessionError = (failure: unknown) => serverErrorsOf(failure).some(isSessionError);

/** Nothing has happened when only the session was over: the silent login is under way. */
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

type Question<Answer> = {
  /** What is changed, such as "add 1234 to the bag". */
  name: string;
  /**
   * Looks into what the shop holds: the answer when the change is there, nothing when it isn't. It
   * compares with what the customer saw at the press, and fails when the shop can't be asked.
   */
  lookUp: () => Promise<Answer | undefined>;
  /**
   * For what can be done once only, such as a deletion: the shop refuses it when an earlier sending, or the
   * customer elsewhere, has done it. So a refusal is looked up, too.
   */
  lookUpRefusals?: boolean;
};

type Change<Answer> = {
  /** Gives the shop's answer. Without one, nobody knows whether the change was made. */
  send: () => Promise<Answer | null | undefined>;
} & (Question<Answer> | { [Member in keyof Question<Answer>]?: never });

/**
 * Changes that could not be looked up, either, each with its open question: only that one compares with
 * what was there before the change.
 */
const unsettled = new Map<string, () => Promise<unknown>>();

/**
 * Sends a change of what the shop holds. It is done, refused or unknown, and an unknown one is looked up
 * before anybody hears of it: so a failure here means that the customer may try again. Where the shop
 * could not even be asked, the next try begins with that question.
 */
export async function sendChange<Answer>({
  send,
  lookUp,
  lookUpRefusals = false,
  name = '',
}: Change<Answer>): Promise<Answer> {
  const lookUpLast = unsettled.get(name);
  if (lookUpLast) {
    const found = await lookUpLast();
    unsettled.delete(name);
    // The same name stands for the same change, so its answer is of the same kind.
    if (found !== undefined) return found as Answer;
  }
  try {
    const answer = await sendWithSession(send);
    if (answer === null || answer === undefined) throw new Error('The shop gave no answer');
    return answer;
  } catch (failure) {
    if (!lookUp || !(lookUpRefusals || isOutcomeUnknown(failure))) throw failure;
    const found = await lookUp().catch(() => {
      unsettled.set(name, lookUp);
      return undefined;
    });
    if (found === undefined) throw failure;
    return found;
  }
}
