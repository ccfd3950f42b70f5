/*
 * Checks how far the drawer follows a finger and where it comes to rest once released. The pure
 * functions get plain numbers, so no gesture or animation has to run.
 */
import { followFinger, settleDrawer } from './drawerMotion';

const way = 500;

test.each([
  ['up', 0, -250, 0.5],
  ['down', 1, 100, 0.8],
  ['up, but not beyond its top', 1, -80, 1],
  ['down, but not below its closed position', 0, 80, 0],
])('the drawer follows the finger %s', (_where, start, translationY, opened) => {
  expect(followFinger(start, translationY, way)).toBeCloseTo(opened);
});

// The fast swipe up gives 0.05 + 1000 * 0.15 / 500 = 0.35, which is beyond 0.15, so it opens.
test.each([
  ['after a short pull up', 0, 0.2, 0, 1],
  ['after an even shorter pull up', 0, 0.1, 0, 0],
  ['after a short pull down', 1, 0.8, 0, 0],
  ['after a tiny pull down', 1, 0.95, 100, 1],
  ['during a fast swipe up', 0, 0.05, -1000, 1],
  ['during a fast swipe down', 0, 0.5, 2000, 0],
  ['after another pull up on its way to the top', 0.4, 0.7, 0, 1],
])('where the drawer moves if it is released %s', (_how, start, opened, velocityY, rest) => {
  expect(settleDrawer(start, opened, velocityY, way)).toBe(rest);
});
