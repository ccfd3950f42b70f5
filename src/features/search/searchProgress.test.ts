import { nextSearchProgress, noSearch, type SearchProgress } from './searchProgress';
import type { Suggestions } from './suggestions';

const first: Suggestions = { brandCategoryMetadata: [], categoryBrandMetadata: [] };
const second: Suggestions = { brandCategoryMetadata: [], categoryBrandMetadata: null };

const showing = (suggestions?: Suggestions): SearchProgress => ({
  shouldDisplayZeroState: false,
  suggestions,
});
const loading = { isLoading: true, answer: undefined, areAlternativesLoading: true };
const answered = (answer?: Suggestions | null, areAlternativesLoading = false) => ({
  isLoading: false,
  answer,
  areAlternativesLoading,
});

test.each([
  ['opened', noSearch, { query: undefined, ...answered() }, noSearch],
  ['first text is loading', noSearch, { query: 'dr', ...loading }, noSearch],
  ['first answer', noSearch, { query: 'dr', ...answered(first) }, showing(first)],
  ['next text is loading', showing(first), { query: 'dre', ...loading }, showing(first)],
  ['next answer', showing(first), { query: 'dre', ...answered(second) }, showing(second)],
  [
    'no suggestions, but alternatives are loading',
    showing(first),
    { query: 'drx', ...answered(second, true) },
    showing(first),
  ],
  [
    'no suggestions for the first text',
    noSearch,
    { query: 'drx', ...answered(second, true) },
    showing(second),
  ],
  ['failed request', showing(first), { query: 'dre', ...answered(null) }, showing(first)],
  ['cut to one letter', showing(first), { query: 'd', ...answered() }, showing(first)],
  ['a single letter first', noSearch, { query: 'd', ...answered() }, showing()],
  ['emptied', showing(first), { query: '', ...answered() }, noSearch],
  ['emptied while loading', showing(first), { query: '', ...loading }, noSearch],
])('%s', (_, previous, seen, next) => {
  expect(nextSearchProgress(previous, seen)).toEqual(next);
});

test('the same answer changes nothing', () => {
  const previous = showing(first);
  expect(nextSearchProgress(previous, { query: 'dr', ...answered(first) })).toBe(previous);
});
