/*
 * Checks the text that reports form errors to analytics.
 */
import { createErrorParamString } from './createErrorParamString';

test('errors are reported by field and kind, up to 100 characters', () => {
  const required = { type: 'required' };
  expect(createErrorParamString({})).toBe('');
  expect(createErrorParamString({ city: { type: 'optionality' } })).toBe('city:required');
  expect(createErrorParamString({ firstName: required, stateCode: { type: 'manual' } })).toBe(
    'firstName:required,stateCode:manual',
  );
  // Twelve entries of 10 characters, such as `a:required`, and 11 commas make 131 characters,
  // which are cut to 100.
  const many = Object.fromEntries('abcdefghijkl'.split('').map((name) => [name, required]));
  expect(createErrorParamString(many)).toHaveLength(100);
});
