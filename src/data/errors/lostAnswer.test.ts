import { CombinedGraphQLErrors, ServerError, ServerParseError } from '@apollo/client';

import { isLostAnswer } from './lostAnswer';
import { createLostConnection, isLostConnection } from './lostConnection';

const withStatus = (status: number) =>
  new ServerError('Not successful', { response: new Response(null, { status }), bodyText: '' });
const unreadable = (status: number) =>
  new ServerParseError(new SyntaxError('<'), {
    response: new Response(null, { status }),
    bodyText: '<html>',
  });
const errors = [{ message: 'No' }];

test.each([
  ['no failure', undefined, false, false],
  ['a lost connection', createLostConnection('gone'), true, true],
  ['a request that was given up', new DOMException('Aborted', 'AbortError'), true, false],
  ['a gateway that waited in vain', withStatus(504), true, false],
  ['a server that broke down', withStatus(500), true, false],
  ['a request that took too long to arrive', withStatus(408), true, false],
  ['a refused request', withStatus(403), false, false],
  ['too many requests', withStatus(429), false, false],
  ['an answer that is no JSON', unreadable(200), true, false],
  ['a refusal', new CombinedGraphQLErrors({ data: null, errors }), false, false],
  [
    'a refusal beside an empty field',
    new CombinedGraphQLErrors({ data: { addToCart: null }, errors }),
    false,
    false,
  ],
  [
    'a change that was made, and can be told only in part',
    new CombinedGraphQLErrors({ data: { placeOrder: { id: 1, items: null } }, errors }),
    true,
    false,
  ],
])('%s', (_, failure, isLost, isUnreached) => {
  expect(isLostAnswer(failure)).toBe(isLost);
  expect(isLostConnection(failure)).toBe(isUnreached);
});
