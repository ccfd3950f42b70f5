import { dragPicture, followPinch, getCentreShift, settleScale, type Zoom } from './zoom';

const size = { width: 400, height: 800 };
const zoom = (more: Partial<Zoom>): Zoom => ({
  scale: 2,
  focalX: 200,
  focalY: 400,
  x: 0,
  y: 0,
  ...more,
});

test.each([
  ['a spread', 1, 2.5, false, 2.5],
  ['a spread beyond the limit', 2, 5, true, 6],
  ['a pinch outside the full screen', 1, 0.5, false, 1],
  ['a pinch in the full screen', 1, 0.5, true, 1 / 1.5],
])('the scale during %s', (_how, initial, gesture, isFullScreen, scale) => {
  expect(followPinch(initial, gesture, isFullScreen)).toBeCloseTo(scale);
});

test('after a pinch, the scale is between 1 and 4', () => {
  expect([0.7, 1, 3, 5].map(settleScale)).toEqual([1, 1, 3, 4]);
});

test.each<[string, Partial<Zoom>, { x: number; y: number }, object]>([
  [
    'a drag on a picture of normal size only scrolls the gallery',
    { scale: 1 },
    { x: 50, y: -90 },
    { x: 0, y: 0, restY: -90 },
  ],
  [
    'a drag on an enlarged picture moves the picture',
    {},
    { x: 150, y: -300 },
    { x: 150, y: -300, restY: 0 },
  ],
  [
    'a drag beyond the edge of an enlarged picture also scrolls the gallery',
    {},
    { x: -500, y: -450 },
    { x: -200, y: -400, restY: -50 },
  ],
  [
    'a picture that is enlarged around a corner can be dragged to the opposite edge',
    { focalX: 0, focalY: 0 },
    { x: -400, y: 10 },
    { x: -400, y: 0, restY: 10 },
  ],
])('%s', (_what, about, wanted, expected) => {
  expect(dragPicture(zoom(about), wanted, size)).toEqual(expected);
});

test('the focal point stays under the fingers', () => {
  const about = zoom({ scale: 3, focalX: 100, focalY: 700 });
  const shift = getCentreShift(about, size);
  const drawnX = size.width / 2 + (about.focalX - size.width / 2) * about.scale + shift.x;
  const drawnY = size.height / 2 + (about.focalY - size.height / 2) * about.scale + shift.y;
  expect([drawnX, drawnY]).toEqual([100, 700]);
});
