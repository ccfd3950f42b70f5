import { createStyles, resolveStyleValue } from './createStyles';
import { styleTokens } from './styleTokens';

test.each([
  ['$textColorError', '#FF2B2B'],
  ['$unit', 5],
  [styleTokens.size(), 5],
  [styleTokens.size(0.1), 0.5],
  [styleTokens.size(-2.8), -14],
  [styleTokens.containerPadding(-1), -10],
  ['$unit*4', 20],
  ['$unit *2', 10],
  ['$unit / 2', 2.5],
  ['$containerPadding - 7.5', 2.5],
  ['$containerPadding + $unit', 15],
  ['0 - $gridGutterHalf', -2.5],
  ['100%', '100%'],
  ['center', 'center'],
  [7, 7],
])('the style value %p is %p', (value, resolved) => {
  expect(resolveStyleValue(value)).toBe(resolved);
});

test.each(['$units', '$unit * two', '$textColorError * 2', '$unit * 2 + 1'])(
  'the style value %p throws an error',
  (value) => {
    expect(() => resolveStyleValue(value)).toThrow(value);
  },
);

test('`createStyles` returns plain numbers and texts', () => {
  const { box } = createStyles({ box: { width: '$unit * 2', color: '$textColorSale', flex: 1 } });
  const width: number = box.width;
  expect({ ...box, width }).toEqual({ width: 10, color: '#FF2B2B', flex: 1 });
});
