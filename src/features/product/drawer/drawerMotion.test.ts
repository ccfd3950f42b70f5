import { followFinger, settleDrawer } from './drawerMotion';

const way = 500;

test.each([
  ['up', 0, -250, 0.5],
  ['down', 1, 100, 0.8],
  ['beyond its top', 1, -80, 1],
  ['below its rest', 0, 80, 0],
])('the drawer follows the finger %s', (_where, start, translationY, opened) => {
  expect(followFinger(start, translationY, way)).toBeCloseTo(opened);
});

test.each([
  ['slowly before the middle', 0.4, 0, 0],
  ['slowly beyond the middle', 0.6, 0, 1],
  ['thrown up from the bottom', 0.1, -2000, 1],
  ['thrown down from the top', 0.9, 2000, 0],
  ['hardly moving', 0.9, 300, 1],
])('a drawer let go %s', (_how, opened, velocityY, rest) => {
  expect(settleDrawer(opened, velocityY, way)).toBe(rest);
});
