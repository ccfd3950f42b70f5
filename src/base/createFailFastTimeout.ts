import { withTimeout } from './withTimeout';

const TIMEOUT = 1000;

/**
 * For what a request waits for, and may never hear: the phone's side, a service, a store. Fails after a second;
 * once that has happened, nobody waits before there has been an answer.
 */
export function createFailFastTimeout(subject: string) {
  let isSlow = false;
  return async <Answer>(answer: Promise<Answer>): Promise<Answer> => {
    const end = () => (isSlow = false);
    const given = answer.finally(end).then((value) => ({ value }));
    const found = await withTimeout(given, isSlow ? 0 : TIMEOUT);
    if (found) return found.value;
    isSlow = true;
    throw new Error(`${subject} takes too long`);
  };
}
