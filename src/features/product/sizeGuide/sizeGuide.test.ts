/*
 * Checks the size guide's pure functions with small hand-made charts: which views a guide has, how
 * size systems become a table, and where marks stand.
 */
import type { SizeChart, SizeMatch } from '../../../data/sizes/sizeChart';
import { getConversionTable, getGuideViews, getMarkPosition } from './sizeGuide';

const match = (name: string, ...values: (string | null)[]): SizeMatch => ({
  name,
  sizes: values.map((value) => ({ name: value, value })),
});
/**
 * Only the two counts matter here, because `getGuideViews` looks at nothing but the lengths of the
 * lists.
 */
const chart = (measurements: number, matches: number): SizeChart => ({
  measurements: Array.from({ length: measurements }, () => ({
    name: 'chest',
    position: null,
    sizes: null,
  })),
  sizeSystem: { matches: Array.from({ length: matches }, () => match('EU', '38')) },
});

test.each([
  ['both', chart(2, 3), 'sizeGuide.title', ['measurements', 'sizeConversion']],
  ['only measurements', chart(1, 0), 'sizeGuide.measurements', ['measurements']],
  ['only size conversions', chart(0, 2), 'sizeGuide.sizeConversion', ['sizeConversion']],
])('a guide with %s', (_what, sizes, title, views) => {
  expect(getGuideViews(sizes)).toEqual({ title, views });
});

test('missing sizes are shown as dashes, up to the end of the row', () => {
  const systems = [
    match('IT', '36', '38', '40', '42'),
    match('US', '0', '2'),
    match('UK', '4', null, '8', '10', '12'),
  ];
  // IT becomes the header with four sizes. US has two, so two dashes are appended; UK has five, so
  // nothing is appended and nothing is cut off.
  expect(getConversionTable(systems)).toEqual({
    header: ['36', '38', '40', '42'],
    rows: [
      { name: 'US', values: ['0', '2', '-', '-'] },
      { name: 'UK', values: ['4', '-', '8', '10', '12'] },
    ],
  });
  expect(getConversionTable([])).toEqual({ header: [], rows: [] });
});

test.each([
  [
    { x: 510, y: 26 },
    { left: -2.5, top: -1 },
  ],
  [
    { x: 875, y: 226 },
    { left: 97.5, top: 49 },
  ],
])('a mark at %o', (point, position) => {
  // At width 365 the left offset stays 510, so x = 875 gives 100 * 365 / 365 - 2.5 = 97.5.
  expect(getMarkPosition(point, { width: 365, height: 400 })).toEqual(position);
});
