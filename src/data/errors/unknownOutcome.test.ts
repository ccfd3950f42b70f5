import { CombinedGraphQLErrors, ServerError, ServerParseError } from '@apollo/client';

import { createNetworkError, isNetworkError } from './networkError';
import { isOutcomeUnknown } from './unknownOutcome';

const withStatus = (status: number) =>
  new ServerError('Not successful', { response: new Response(null, { status }), bodyText: '' });
const unreadable = (status: number) =>
  new ServerParseError(new SyntaxError('<'), {
    response: new Response(null, { status }),
    bodyText: '<html>',
  });
const answered = (error: { message: string; errorType?: string }, data: object | null = null) =>
  new CombinedGraphQLErrors({ data: data as Record<string, unknown> | null, errors: [error] });
const refusal = { message: 'No', errorType: 'BadRequest' };

test.each([
  ['no failure', undefined, false, false],
  ['a lost connection', createNetworkError('gone'), true, true],
  ['a cancelled request', new DOMException('Aborted', 'AbortError'), true, false],
  ['a gateway timeout', withStatus(504), true, false],
  ['an internal server error', withStatus(500), true, false],
  ['a request that took too long to arrive', withStatus(408), true, false],
  ['a refused request', withStatus(403), false, false],
  ['too many requests', withStatus(429), false, false],
  ['an answer that is no JSON', unreadable(200), true, false],
  ['a refusal', answered(refusal), false, false],
  ['a refusal with an empty field', answered(refusal, { addToCart: null }), false, false],
  ['an expired session', answered({ message: 'Session not found' }), false, false],
  ['an error without a type', answered({ message: 'Timed out' }), true, false],
  ['an unknown error type', answered({ message: '', errorType: 'Lambda:Unhandled' }), true, false],
  [
    'a failure of the payment gateway',
    answered({ message: '', errorType: 'UnexpectedGatewayFailure' }),
    true,
    false,
  ],
  [
    'a mutation that was done, with only a part of its result',
    answered(refusal, { placeOrder: { id: 1, items: null } }),
    true,
    false,
  ],
])('%s', (_, failure, isUnknown, isUnreached) => {
  expect(isOutcomeUnknown(failure)).toBe(isUnknown);
  expect(isNetworkError(failure)).toBe(isUnreached);
});
