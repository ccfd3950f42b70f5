import { Gender } from '../../base/enums';
import { i18n } from '../../i18n/localeSetup';
import { recentSearchOption } from './recentSearchOption';

test.each([
  ['a typed text', 'dress', { query: 'DRESS' }, '"DRESS" / Menswear'],
  ['a text with filters', 'Acme Jackets', { query: 'jack' }, 'ACME JACKETS / Menswear'],
  ['filters alone', 'Acme Jackets', {}, 'ACME JACKETS / Menswear'],
])('%s', (_, label, params, expected) => {
  expect(recentSearchOption({ label, gender: Gender.Men, params }, i18n.t).label).toBe(expected);
});
