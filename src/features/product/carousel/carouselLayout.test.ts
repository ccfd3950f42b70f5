import {
  getCarouselLayout,
  getIndexAt,
  getNextToPreload,
  isNearEnd,
  startWith,
  toPreloadDistance,
} from './carouselLayout';

test('every product can be scrolled to the middle of the screen', () => {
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
])('a list of 1200 points, scrolled by %s, is seen to its end: %s', (x, isSeen) => {
  expect(isNearEnd({ x, visibleWidth: 400, contentWidth: 1200 })).toBe(isSeen);
});

test.each<[string, number, number, number[], number[]]>([
  ['only the second, if the distance is 0', 1, 0, [0], [1]],
  ['the next two', 0, 2, [0], [1, 2]],
  ['after a scroll, only new ones', 3, 2, [0, 1, 2], [3, 4]],
  ['none at the end', 4, 2, [0, 1, 2, 3, 4], []],
])('pictures to preload for five products: %s', (_when, centre, distance, preloaded, next) => {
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
  ['that begins with the opened product', 1, [1, 2, 3], [1, 2, 3]],
  ['that lacks the opened product', 1, [2, 3], [1, 2, 3]],
  ['that has the opened product further back', 1, [2, 1, 3], [1, 2, 3]],
  ['whose opened product is not known yet', undefined, [1, 2], [1, 2]],
  ['with only the opened product', 1, [1], []],
  ['that is empty', 1, [], []],
])('a carousel %s', (_which, opened, given, listed) => {
  const toProducts = (ids: number[]) => ids.map((id) => ({ id }));
  expect(startWith(opened ? { id: opened } : undefined, toProducts(given))).toEqual(
    toProducts(listed),
  );
});
