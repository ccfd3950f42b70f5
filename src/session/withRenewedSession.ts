import { serverErrorsOf } from '../data/errors/serverErrors';
import { session } from './session';
import { SESSION_LOSS_MESSAGES } from './sessionMachine';

/** A silent login takes no longer, or the customer is better told. */
const PATIENCE = 5000;

const isSessionLost = (failure: unknown) =>
  serverErrorsOf(failure).some(({ message }) =>
    SESSION_LOSS_MESSAGES.some((loss) => loss === message),
  );

const waitForAnotherToken = (before: string | null) =>
  new Promise<boolean>((resolve) => {
    const end = () => {
      unsubscribe();
      clearTimeout(timer);
      resolve(session.currentToken() !== null && session.currentToken() !== before);
    };
    const unsubscribe = session.subscribe(() => {
      if (session.currentToken() !== before) end();
    });
    const timer = setTimeout(end, PATIENCE);
    if (session.currentToken() !== before) end();
  });

/**
 * Sends a change, and once more when the shop refused it only because the session was over: nothing has
 * happened then, and the silent login is under way.
 */
export async function withRenewedSession<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  const token = session.currentToken();
  try {
    return await send();
  } catch (failure) {
    if (!token || !isSessionLost(failure) || !(await waitForAnotherToken(token))) throw failure;
    return send();
  }
}
