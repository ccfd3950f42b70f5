import { findStep, getNearness, getOffset, toIndex } from './galleryTrack';

test.each([
  [4, 3, 1],
  [-1, 3, 2],
  [-6, 3, 0],
  [5, 1, 0],
])('position %s of %s pictures', (position, count, index) => {
  expect(toIndex(position, count)).toBe(index);
});

test.each<[string, number, number, number[]]>([
  ['at rest', 0, 4, [0, 1, 2, -1]],
  ['on the way to the second picture', 0.25, 4, [-0.25, 0.75, 1.75, -1.25]],
  ['on the way from the last picture to the first', 3.5, 4, [0.5, 1.5, -1.5, -0.5]],
  ['on the way back from the first picture to the last', -0.25, 4, [0.25, 1.25, -1.75, -0.75]],
  ['after two full rounds', 8, 4, [0, 1, 2, -1]],
  ['forwards with two pictures', 0.25, 2, [-0.25, 0.75]],
  ['backwards with two pictures', -0.25, 2, [0.25, -0.75]],
  ['with one picture', 0, 1, [0]],
])('the distances of the pictures %s', (_when, position, count, offsets) => {
  expect(offsets.map((_, index) => getOffset(index, position, count))).toEqual(offsets);
});

test('between two pictures, their nearness adds up to 1', () => {
  expect([0, 1, 2, 3].map((index) => getNearness(index, 3.75, 4))).toEqual([0.75, 0, 0, 0.25]);
});

test.each([
  ['a tenth of the height or less', 0.1, 0, 0],
  ['more than a tenth, upwards', 0.11, 0, 1],
  ['more than a tenth, downwards', -0.11, 0, -1],
  ['short and fast, upwards', 0.02, -3001, 1],
  ['short and fast, downwards', -0.02, 3001, -1],
  ['far down, then fast upwards', -0.4, -4000, 1],
])('the end of a drag: %s', (_how, share, velocityY, step) => {
  expect(findStep(share, velocityY)).toBe(step);
});
