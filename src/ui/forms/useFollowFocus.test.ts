import { getDistanceToField } from './useFollowFocus';

const HEADER_END = 92;

/** Fields of a new address on phones that are 667, 844 and 932 points high. */
test.each<[field: string, y: number, height: number, keyboardStart: number, distance: number]>([
  ['in view', 184, 40, 508, 0],
  ['partly covered', 480, 40, 508, 37],
  ['covered: city', 604, 40, 508, 161],
  ['covered: phone', 778, 40, 508, 335],
  ['covered on a small phone', 604, 40, 407, 262],
  ['covered on a large phone', 778, 40, 586, 257],
  ['just above the keyboard, where its error would be covered', 460, 40, 508, 17],
  ['under the header', 60, 40, 508, -57],
  ['larger than the space above the keyboard', 480, 400, 407, 363],
])('scrolls to a field that is %s', (_field, y, height, keyboardStart, distance) => {
  const visible = { y: HEADER_END, height: keyboardStart - HEADER_END };
  expect(getDistanceToField({ y, height }, visible)).toBe(distance);
});
