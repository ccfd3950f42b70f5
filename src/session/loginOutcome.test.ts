import { CombinedGraphQLErrors } from '@apollo/client';

import { loginOutcome } from './loginOutcome';

const answer = (doLogin: { token?: string | null } | null) => async () => ({ data: { doLogin } });
const refusal = (errorType?: string) => async () => {
  const error = { message: 'No', errorType };
  throw new CombinedGraphQLErrors({ errors: [error] });
};
const lostConnection = async () => {
  throw new TypeError('Network request failed');
};

test.each([
  ['a token', 'renewed', answer({ token: 'new' })],
  ['a wrong password', 'refused', refusal('NotFound')],
  // If one of these counted as refused, the customer would be logged out and lose the bag.
  ['no login', 'unanswered', answer(null)],
  ['a login without its token', 'unanswered', answer({ token: null })],
  ['an empty token', 'unanswered', answer({ token: '' })],
  ['maintenance', 'unanswered', refusal('Maintenance')],
  ['a busy server', 'unanswered', refusal('TooManyRequests')],
  ['an unknown error type', 'unanswered', refusal('Lambda:Unhandled')],
  ['an error type in the wrong letter case', 'unanswered', refusal('NOTFOUND')],
  ['an error without a type', 'unanswered', refusal()],
  ['a lost connection', 'unanswered', lostConnection],
])('a login that ends with %s is %s', async (_case, kind, login) => {
  expect(await loginOutcome(login())).toMatchObject({ kind });
});
