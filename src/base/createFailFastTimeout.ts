import { withTimeout } from './withTimeout';

const TIMEOUT = 1000;

/**
 * The returned function waits a second for a promise, then rejects. After such a timeout it doesn't wait at
 * all, until one of the promises has settled.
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
