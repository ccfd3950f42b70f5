const PATIENCE = 1000;

/**
 * For what a request waits for, and may never hear: the phone's side, a service, a store. Fails after a second;
 * once that has happened, nobody waits before there has been an answer.
 */
export function createPatience(subject: string) {
  let isSlow = false;
  return <Answer>(answer: Promise<Answer>): Promise<Answer> =>
    new Promise((resolve, reject) => {
      const timer = setTimeout(
        () => {
          isSlow = true;
          reject(new Error(`${subject} takes too long`));
        },
        isSlow ? 0 : PATIENCE,
      );
      const end = () => {
        isSlow = false;
        clearTimeout(timer);
      };
      answer.finally(end).then(resolve, reject);
    });
}
