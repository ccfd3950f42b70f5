import { ELoginRedirectType } from '../../../base/enums';
import { loginRedirectPath } from './loginRedirectPath';

const sale = '/sale?private-sale=1&referringScreen=LoginRegister';

test.each([
  ['shopping-bag', undefined, '/en-ca/shopping-bag'],
  ['order-history?tab=inStore', undefined, '/en-ca/order-history?tab=inStore'],
  ['men', undefined, '/en-ca/men'],
  ['men', ELoginRedirectType.PS, `/en-ca/men${sale}`],
  ['divers', ELoginRedirectType.PS, `/en-ca/divers${sale}`],
  ['men/designers/dellamere', ELoginRedirectType.PS, '/en-ca/men/designers/dellamere'],
  ['men/sale?private-sale=1', ELoginRedirectType.PS, `/en-ca/men${sale}`],
])('after a login for "%s" of the type "%s", the app opens %s', (route, type, path) =>
  expect(loginRedirectPath({ route, type }, 'en', 'ca')).toBe(path),
);
