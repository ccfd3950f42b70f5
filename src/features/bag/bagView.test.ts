/*
 * Checks in a table which view `getBagView` picks for the state of the bag, a failed request and
 * the experiment.
 */
import { getBagView } from './bagView';

/**
 * An empty bag that meets both conditions for suggestions; the cases change only what they test.
 */
const known = {
  pieces: 0,
  error: undefined,
  isMobileEmptyCartFeatureEnabled: true,
  mobileEmptyCartExperimentEnabled: 'B',
};
/**
 * Undefined means that the number isn't known yet, unlike 0.
 */
const unknown = { ...known, pieces: undefined };
const offline = new Error('Network request failed');

// An error gives `failure` only while the pieces are unknown: with 2 known pieces, they stay
// visible.
test.each<[string, Parameters<typeof getBagView>[0], ReturnType<typeof getBagView>]>([
  ['before the first response', unknown, 'waiting'],
  ['after a failed first request', { ...unknown, error: offline }, 'failure'],
  ['a full bag that could not be fetched again', { ...known, pieces: 2, error: offline }, 'pieces'],
  ['an empty bag in the experiment', known, 'suggestions'],
  [
    'an empty bag in variant A of the experiment',
    { ...known, mobileEmptyCartExperimentEnabled: 'A' },
    'empty',
  ],
  [
    'an empty bag without the feature flag',
    { ...known, isMobileEmptyCartFeatureEnabled: false },
    'empty',
  ],
])('%s', (_, facts, view) => {
  expect(getBagView(facts)).toBe(view);
});
