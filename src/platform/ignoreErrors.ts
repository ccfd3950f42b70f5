/** Calls an external service and ignores its errors, so that the feature that calls it goes on. */
export async function ignoreErrors(call: () => unknown): Promise<void> {
  try {
    await call();
  } catch {
    // The call is lost, and nothing can be done about it.
  }
}

/** Wraps an operation that returns nothing, so that it never fails. */
export const ignoringErrors =
  <Values extends unknown[]>(call: (...values: Values) => unknown) =>
  (...values: Values): void =>
    void ignoreErrors(() => call(...values));
