import { record } from './record';
import { switches } from './switches.web';

type NextAnswer = { value: unknown } | { failure: unknown };

const nextAnswers = new Map<string, NextAnswer[]>();

/** Fakes an operation that returns nothing: records the call, then runs `act`. */
export function fakeCall<Values extends unknown[]>(
  operation: string,
  act?: (...values: Values) => void,
) {
  return (...values: Values): void => {
    record.add(operation, values);
    act?.(...values);
  };
}

/** Fakes a request: it returns the usual answer, or the one that a tester has set with `answerNext`. */
export function unrecordedFakeRequest<Values extends unknown[], Answer>(
  operation: string,
  usualAnswer: (...values: Values) => Answer | Promise<Answer>,
) {
  nextAnswers.set(operation, []);
  return async (...values: Values): Promise<Answer> => {
    const next = nextAnswers.get(operation)?.shift();
    if (!next) {
      if (switches.current.failing.includes(operation)) throw new Error('Set to fail');
      return usualAnswer(...values);
    }
    if ('failure' in next) throw next.failure;
    // Testers choose the answer, and may test a wrong type on purpose.
    return next.value as Answer;
  };
}

/** Like `unrecordedFakeRequest`, but records each call. */
export function fakeRequest<Values extends unknown[], Answer>(
  operation: string,
  usualAnswer: (...values: Values) => Answer | Promise<Answer>,
) {
  const answer = unrecordedFakeRequest(operation, usualAnswer);
  return (...values: Values): Promise<Answer> => {
    record.add(operation, values);
    return answer(...values);
  };
}

function waitingAnswers(operation: string) {
  const answers = nextAnswers.get(operation);
  if (answers) return answers;
  const known = [...nextAnswers.keys()].sort().join(', ');
  throw new Error(`No stand-in answers "${operation}". These do: ${known}`);
}

/**
 * Sets the answers to the next calls of an operation, one for each call. Later calls get the usual answer.
 */
export function answerNext(operation: string, ...answers: readonly unknown[]) {
  waitingAnswers(operation).push(...answers.map((value) => ({ value })));
}

export function failNext(operation: string, failure: unknown = new Error('Set to fail')) {
  waitingAnswers(operation).push({ failure });
}

/** Makes an operation fail, even after a reload: testers can start the app with a broken store. */
export function failing(operation: string, isFailing = true) {
  waitingAnswers(operation);
  const others = switches.current.failing.filter((name) => name !== operation);
  switches.set({ failing: isFailing ? [...others, operation] : others });
}

export function forgetNextAnswers() {
  nextAnswers.forEach((answers) => answers.splice(0));
}
