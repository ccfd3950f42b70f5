/** Runs a call to a foreign service; whether or not it fails, the feature that called it goes on. */
export async function ignoreErrors(call: () => unknown): Promise<void> {
  try {
    await call();
  } catch {
    // One record less; nobody can act on it.
  }
}

/** An operation without an answer, made so that it never fails. */
export const ignoringErrors =
  <Values extends unknown[]>(call: (...values: Values) => unknown) =>
  (...values: Values): void =>
    void ignoreErrors(() => call(...values));
