import { cutAtRanges } from './cutAtRanges';

/** Returns the text with its matches in brackets. */
const drawn = (...ranges: [start: number, end: number][]) =>
  cutAtRanges(
    '12 Main Street',
    ranges.map(([start, end]) => ({ start, end })),
  )
    .map(({ piece, isMatch }) => (isMatch ? `[${piece}]` : piece))
    .join('');

test('matches are marked in any order, and each letter appears once', () => {
  expect(drawn()).toBe('12 Main Street');
  expect(drawn([0, 1])).toBe('[12] Main Street');
  expect(drawn([3, 6], [0, 1])).toBe('[12] [Main] Street');
  expect(drawn([8, 13])).toBe('12 Main [Street]');
  expect(drawn([3, 6], [5, 9], [12, 40])).toBe('12 [Main][ St]re[et]');
});
