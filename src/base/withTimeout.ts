/** Resolves to undefined if `answer` takes longer than `timeout` milliseconds. */
export const withTimeout = <Answer>(
  answer: Promise<Answer>,
  timeout: number,
): Promise<Answer | undefined> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, timeout, undefined);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
