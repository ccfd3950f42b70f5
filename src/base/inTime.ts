/** An answer, or undefined when it needs more than so many milliseconds. Nobody is held up by what never comes. */
export const inTime = <Answer>(
  answer: Promise<Answer>,
  patience: number,
): Promise<Answer | undefined> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, patience, undefined);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
