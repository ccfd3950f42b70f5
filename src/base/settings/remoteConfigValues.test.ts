import { processConfigValue } from './remoteConfigValues';

it.each([
  ['', undefined],
  ['null', null],
  ['true', true],
  ['false', false],
  ['12', 12],
  ['0', 0],
  ['  ', '  '],
  ['[1,2]', '[1,2]'],
  ['women first', 'women first'],
  ['{"a":1}', { a: 1 }],
  ['{"a":', undefined],
])('reads the text %j', (text, value) => {
  expect(processConfigValue(text)).toEqual(value);
});
