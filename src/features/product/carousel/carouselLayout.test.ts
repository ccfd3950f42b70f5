import {
  getCarouselLayout,
  getIndexAt,
  getNextToPreload,
  isNearEnd,
  startWith,
  toPreloadDistance,
} from './carouselLayout';

test('any product can stand in the middle of the screen', () => {
  const { width, padding } = getCarouselLayout(390);
  expect(padding * 2 + width).toBe(390);
  expect([-10, 0, width * 0.49, width * 0.5, width * 7].map((x) => getIndexAt(x, width))).toEqual([
    0, 0, 0, 1, 7,
  ]);
});

test.each([
  [500, false],
  [600, true],
  [900, true],
])('a list of 1200 points seen from %s on', (x, isSeen) => {
  expect(isNearEnd({ x, visibleWidth: 400, contentWidth: 1200 })).toBe(isSeen);
});

test.each<[string, number, number, number[], number[]]>([
  ['with nothing asked for, only the second', 1, 0, [0], [1]],
  ['two ahead', 0, 2, [0], [1, 2]],
  ['further on, what is new', 3, 2, [0, 1, 2], [3, 4]],
  ['at the end', 4, 2, [0, 1, 2, 3, 4], []],
])('pictures to load of five products: %s', (_when, centre, distance, preloaded, next) => {
  expect(getNextToPreload(5, centre, distance, new Set(preloaded))).toEqual(next);
});

test.each([
  [2, 2],
  [2.9, 2],
  [-3, 0],
  [-0.5, 0],
  [1e12, 12],
  [Infinity, 12],
  [NaN, 0],
])('a flag of %d loads pictures of %d products on each side', (flag, distance) => {
  expect(toPreloadDistance(flag)).toBe(distance);
});

test.each<[string, number | undefined, number[], number[]]>([
  ['as the shop gives it', 1, [1, 2, 3], [1, 2, 3]],
  ['without the product that was opened', 1, [2, 3], [1, 2, 3]],
  ['with it further on', 1, [2, 1, 3], [1, 2, 3]],
  ['before anything is known of it', undefined, [1, 2], [1, 2]],
  ['of that product alone', 1, [1], []],
  ['that is empty', 1, [], []],
])('a carousel %s', (_which, opened, given, listed) => {
  const toProducts = (ids: number[]) => ids.map((id) => ({ id }));
  expect(startWith(opened ? { id: opened } : undefined, toProducts(given))).toEqual(
    toProducts(listed),
  );
});
