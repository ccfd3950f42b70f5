import { i18n } from '../../i18n/localeSetup';
import {
  convertInchesToFeet,
  convertValueToFixedDecimal,
  hasImperialSizes,
  mapSizeNameToTranslation,
  isHeightInFeet,
} from './measurements';

const { t } = i18n.texts;

test.each([
  [70, '5ft 10″'],
  [72, '6ft'],
  [71.6, '6ft'],
  [71.4, '5ft 11″'],
  [0, undefined],
  [null, undefined],
])('%s inches', (inches, text) => {
  expect(convertInchesToFeet(inches, t)).toBe(text);
});

test.each([
  [170, '170.0 cm'],
  [170.25, '170.3 cm'],
  [1.45, '1.5 cm'],
  [0, undefined],
])('%s centimetres', (length, text) => {
  expect(convertValueToFixedDecimal(length, t)).toBe(text);
});

test.each([
  ['us', 'en', true],
  ['CA', 'fr', true],
  ['ca', 'ja', false],
  ['us', 'fr', false],
  ['gb', 'en', false],
])('heights in feet: %s in %s', (country, language, isInFeet) => {
  expect(isHeightInFeet(country, language)).toBe(isInFeet);
});

test('the size guide begins in inches in all countries where heights can be in feet', () => {
  expect(['us', 'CA', 'fr'].map(hasImperialSizes)).toEqual([true, true, false]);
});

test('an unknown measurement has no name', () => {
  expect(['insideLeg', 'toString'].map((name) => mapSizeNameToTranslation(name, t))).toEqual([
    'Inner Leg',
    '',
  ]);
});
