import { withTimeout } from './withTimeout';

const TIMEOUT = 1000;

/**
 * The returned function rejects if a promise takes longer than a second. After such a timeout, calls reject
 * at once until one of the promises settles.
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
