import { record } from './record';
import { switches } from './switches.web';

type NextAnswer = { value: unknown } | { failure: unknown };

const nextAnswers = new Map<string, NextAnswer[]>();

/** An operation without an answer: the stand-in writes the call down, then acts. */
export function fakeCall<Values extends unknown[]>(
  operation: string,
  act?: (...values: Values) => void,
) {
  return (...values: Values): void => {
    record.add(operation, values);
    act?.(...values);
  };
}

/** An operation that answers later: as usual, or as a tester said before. */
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
    // Only the tester knows whether the answer fits: trying a wrong one is allowed.
    return next.value as Answer;
  };
}

/** The same, with each call written down. */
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

/** The next calls of an operation get these answers, one each; then it answers as usual. */
export function answerNext(operation: string, ...answers: readonly unknown[]) {
  waitingAnswers(operation).push(...answers.map((value) => ({ value })));
}

export function failNext(operation: string, failure: unknown = new Error('Set to fail')) {
  waitingAnswers(operation).push({ failure });
}

/** Fails until switched off, also after a reload: an app can start with a facility that is broken. */
export function failing(operation: string, isFailing = true) {
  waitingAnswers(operation);
  const others = switches.current.failing.filter((name) => name !== operation);
  switches.set({ failing: isFailing ? [...others, operation] : others });
}

export function forgetNextAnswers() {
  nextAnswers.forEach((answers) => answers.splice(0));
}
