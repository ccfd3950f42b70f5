import { i18n } from '../../i18n/localeSetup';
import { genderToLabel, genderToString, mapGenderStringToENGender } from './genders';

const cases = <Input, Output>(
  name: string,
  convert: (input: Input) => Output,
  table: [Input, Output][],
) => test.each(table)(`${name}(%j) is %j`, (input, output) => expect(convert(input)).toBe(output));

cases('genderToString', genderToString, [
  ['everything-else', 'everythingElse'],
  ['women', 'women'],
]);
cases('genderToLabel', (gender: string) => genderToLabel(gender, i18n.t), [
  ['women', 'Womenswear'],
  ['everything-else', 'Everything Else'],
  ['elsewhere', ''],
]);
cases('mapGenderStringToENGender', (segment: string) => mapGenderStringToENGender[segment], [
  ['femmes', 'women'],
  ['Men', undefined],
  ['constructor', undefined],
]);
