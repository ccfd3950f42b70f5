import { compareVersion } from '../base/settings/compareVersion';
import { isDeprecatedVersion } from './forcedUpdate';

it.each([
  ['3.2.0', '2.1.9', 1],
  ['2.1.9', '2.1.9', 0],
  ['2.1.8', '2.1.9', -1],
  ['2.1', '2.1.0', 0],
  ['2.1.10', '2.1.9', 1],
  ['v2.1.9', '2.1.9', 0],
  ['2.2.0-rc1', '2.2.0', 1],
  ['2.2.0-rc1', '2.2.0.1', 0],
  ['2.1.9-beta', '2.1.9', 0],
  ['2.x.5', '2.3.1', 1],
] as const)('compares %s with %s', (first, second, result) => {
  expect(compareVersion(first, second)).toBe(result);
});

it.each([
  ['2.1.9', '2.1.9', true],
  ['1.0.0', '2.1.9', true],
  ['3.0.0', '2.1.9', false],
  ['3.0.0', '', false],
  ['', '2.1.9', false],
  ['3.0.0', 'off', false],
  ['3.0.0', 'x.9', false],
  ['beta', '2.1.9', false],
])('an installed %s with %s named as deprecated must update: %s', (installed, named, must) => {
  expect(isDeprecatedVersion(installed, named)).toBe(must);
});
