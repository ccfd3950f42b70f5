import {
  getNumberFromString,
  padDoubleDigit,
  padSingleDigit,
  precisionRound,
  toSeconds,
} from './numbers';

const cases = <Input, Output>(
  name: string,
  convert: (input: Input) => Output,
  table: [Input, Output][],
) => test.each(table)(`${name}(%j) is %j`, (input, output) => expect(convert(input)).toBe(output));

cases('padSingleDigit', padSingleDigit, [
  [7, '07'],
  [undefined, '00'],
  [10, '10'],
  [-3, '-3'],
]);
cases('padDoubleDigit', padDoubleDigit, [
  [7, '007'],
  [99, '099'],
  [100, '100'],
]);
cases('getNumberFromString', getNumberFromString, [
  ['$89.50', 89.5],
  ['-15%', -15],
  ['+3', 3],
  ['1,250.00', 1],
  ['12.', 12],
  ['.5', 5],
  ['free', NaN],
  ['', NaN],
  [undefined, NaN],
]);
cases(
  'precisionRound',
  ([value, precision]: [number, number?]) => precisionRound(value, precision),
  [
    [[1.005, 2], 1.01],
    [[2.675, 2], 2.68],
    [[2.494, 0], 3],
    [[2.489, 0], 2],
    [[1.234567], 1.23457],
    [[150, -2], 200],
    [[-2.5, 0], -2],
  ],
);
cases('toSeconds', toSeconds, [
  [234, 0.23],
  [235, 0.24],
  [15, 0.02],
  [4, 0],
]);
