import { markMissing, noConsents, tickConsent } from './consentItems';

test('the button marks missing consents, and ticking a consent removes its mark', () => {
  const marks = (consents: typeof noConsents) => consents.map(({ error }) => error);
  const some = tickConsent(tickConsent(noConsents, 0, true), 2, true);
  expect(marks(some)).toEqual([false, false, false, false]);
  const marked = markMissing(some);
  expect(marks(marked)).toEqual([false, true, false, true]);
  const mended = tickConsent(marked, 1, true);
  expect(marks(mended)).toEqual([false, false, false, true]);
  expect(marks(tickConsent(mended, 1, false))).toEqual([false, false, false, true]);
});
