import { markMissing, noConsents, tickConsent } from './consentItems';

test('what is missing is marked by the button alone, and each mark goes with its own tick', () => {
  const marks = (consents: typeof noConsents) => consents.map(({ error }) => error);
  const some = tickConsent(tickConsent(noConsents, 0, true), 2, true);
  expect(marks(some)).toEqual([false, false, false, false]);
  const marked = markMissing(some);
  expect(marks(marked)).toEqual([false, true, false, true]);
  const mended = tickConsent(marked, 1, true);
  expect(marks(mended)).toEqual([false, false, false, true]);
  expect(marks(tickConsent(mended, 1, false))).toEqual([false, false, false, true]);
});
