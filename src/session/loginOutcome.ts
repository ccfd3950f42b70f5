import { EErrorTypes } from '../data/errors/errorTypes';
import { serverErrorsOf } from '../data/errors/serverErrors';

type LoginAnswer = { data?: { doLogin?: { token?: string | null } | null } | null };

export type LoginOutcome =
  | { kind: 'renewed'; token: string }
  /** No account has this e-mail and password. */
  | { kind: 'refused'; error: unknown }
  /** The server wasn't reached, or didn't check the e-mail and password. They may still be right. */
  | { kind: 'unanswered'; error: unknown };

/** Whether a login was successful, was refused or got no clear answer. Never rejects. */
export async function loginOutcome(answer: Promise<LoginAnswer>): Promise<LoginOutcome> {
  try {
    const token = (await answer).data?.doLogin?.token;
    return token
      ? { kind: 'renewed', token }
      : { kind: 'unanswered', error: new Error('The login was answered without a token') };
  } catch (error) {
    const isRefused = serverErrorsOf(error).some(
      ({ errorType }) => errorType === EErrorTypes.NOT_FOUND,
    );
    return { kind: isRefused ? 'refused' : 'unanswered', error };
  }
}
