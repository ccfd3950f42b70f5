/** An answer, or undefined when it needs more than so many milliseconds. Nobody is held up by what never comes. */
export const withTimeout = <Answer>(
  answer: Promise<Answer>,
  timeout: number,
): Promise<Answer | undefined> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, timeout, undefined);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
