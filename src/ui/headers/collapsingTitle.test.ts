import { listTranslateY, smallTitleOpacity, topContentTranslateY } from './collapsingTitle';

const TOP = 69;
const BAR = 45;

test.each([
  [-150, 0, 0, -1],
  [-100, 0, 0, -1],
  [-50, 0, -0.5, -1],
  [0, 0, -1, -1],
  [34.5, 0.5, -22.5, -22.5],
  [69, 1, -44, -44],
  [500, 1, -44, -44],
])(
  'scrolled by %p the small title has opacity %p, the large one moved by %p, a list by %p',
  (offset, opacity, top, list) => {
    expect(smallTitleOpacity(offset, TOP)).toBeCloseTo(opacity);
    expect(topContentTranslateY(offset, TOP, BAR)).toBeCloseTo(top);
    expect(listTranslateY(offset, TOP, BAR)).toBeCloseTo(list);
  },
);
