import { ERenewalStatus } from './renewalStatus';
import {
  initialSessionState,
  RENEWAL_MARGIN,
  renewalStatus,
  stepSession,
  type RenewalOutcome,
  type SessionEvent,
} from './sessionMachine';

const now = Date.parse('2026-06-01T12:00:00Z');
const day = 24 * 60 * 60 * 1000;

const tokenUntil = (end: number, name = 'ada') =>
  `e30.${Buffer.from(JSON.stringify({ name, exp: end / 1000 })).toString('base64url')}.`;

/** Plays events, gives the state after them and what was done on the way. */
function play(...events: SessionEvent[]) {
  let state = initialSessionState;
  const done: string[] = [];
  for (const event of events) {
    const step = stepSession(state, event);
    state = step.state;
    step.effects.forEach((effect) => {
      if (effect.type !== 'log') done.push(effect.type);
    });
  }
  return { token: state.token, status: renewalStatus(state), done };
}

const started = (token: string | null, hasCredentials = true): SessionEvent => ({
  type: 'started',
  token,
  hasCredentials,
  now,
});
const ended = (
  outcome: RenewalOutcome,
  { attempt = 1, isStoredTokenReplaced = false } = {},
): SessionEvent => ({ type: 'renewalEnded', attempt, outcome, isStoredTokenReplaced });
const refused = (
  token: string | null,
  message: 'Session not found' | 'Forbidden request' = 'Session not found',
): SessionEvent => ({ type: 'requestRefused', token, message });

const fresh = tokenUntil(now + 30 * day);
const aging = tokenUntil(now + 2 * day);
const expired = tokenUntil(now - day);
const renewed: RenewalOutcome = { kind: 'renewed', token: 'new' };
const offline: RenewalOutcome = { kind: 'unanswered', error: new Error('Network request failed') };
const refusal: RenewalOutcome = { kind: 'refused', error: new Error('No such account') };

const { DONE, WAITING_AUTHENTICATION } = ERenewalStatus;

test.each<[string, SessionEvent[], ERenewalStatus, string | null, string[]]>([
  ['a guest', [started(null)], DONE, null, []],
  ['a token with time left', [started(fresh)], DONE, fresh, []],
  ['an unreadable token', [started('nonsense')], DONE, 'nonsense', []],
  ['a token that ends in two days', [started(aging)], DONE, aging, ['renew']],
  ['the same without credentials', [started(aging, false)], DONE, aging, []],
  ['an expired token', [started(expired)], WAITING_AUTHENTICATION, expired, ['renew']],
  [
    'the same without credentials',
    [started(expired, false)],
    DONE,
    null,
    ['storeToken', 'clearCustomer'],
  ],
  [
    'a renewed expired token',
    [started(expired), ended(renewed)],
    DONE,
    'new',
    ['renew', 'storeToken', 'refreshHomePage'],
  ],
  [
    'a refused renewal of an expired token',
    [started(expired), ended(refusal)],
    DONE,
    null,
    ['renew', 'storeToken', 'clearCustomer'],
  ],
  [
    'a refused renewal of a token that still holds',
    [started(aging), ended(refusal)],
    DONE,
    aging,
    ['renew', 'removeCredentials'],
  ],
  ['an expired token, offline', [started(expired), ended(offline)], DONE, expired, ['renew']],
])('at start: %s', (_, events, status, token, done) => {
  expect(play(...events)).toEqual({ status, token, done });
});

test('a token is renewed as soon as less than five days are left', () => {
  expect(play(started(tokenUntil(now + RENEWAL_MARGIN))).done).toEqual([]);
  expect(play(started(tokenUntil(now + RENEWAL_MARGIN - 1))).done).toEqual(['renew']);
});

const silent = ['storeToken', 'announceRenewal'];

test.each<[string, SessionEvent[], string | null, string[]]>([
  [
    'three refusals at once, two of them late',
    [refused(fresh), refused(fresh), ended(renewed), refused(fresh)],
    'new',
    ['renew', ...silent],
  ],
  ['a refused login', [refused(fresh), ended(refusal)], fresh, ['renew', 'announceExpiry']],
  ['a login that got no answer', [refused(fresh), ended(offline)], fresh, ['renew']],
  [
    'no answer the first time',
    [refused(fresh), ended(offline), refused(fresh), ended(renewed, { attempt: 2 })],
    'new',
    ['renew', 'renew', ...silent],
  ],
  [
    'a new token that is refused at once',
    [refused(fresh), ended(renewed), refused('new')],
    'new',
    ['renew', ...silent, 'announceExpiry'],
  ],
  [
    'a new token that is refused after a late answer to the old one',
    [refused(fresh), ended(renewed), { type: 'requestAccepted', token: fresh }, refused('new')],
    'new',
    ['renew', ...silent, 'announceExpiry'],
  ],
  [
    'a request that is forbidden with the new token too',
    [refused(fresh), ended(renewed), refused('new', 'Forbidden request')],
    'new',
    ['renew', ...silent],
  ],
  [
    'a new token that is lost after it was accepted',
    [
      refused(fresh),
      ended(renewed),
      { type: 'requestAccepted', token: 'new' },
      refused('new', 'Forbidden request'),
    ],
    'new',
    ['renew', ...silent, 'renew'],
  ],
  [
    'a logout during the login',
    [refused(fresh), { type: 'loggedOut' }, ended(renewed)],
    null,
    ['renew', 'storeToken'],
  ],
  [
    'another customer during the login',
    [refused(fresh), { type: 'loggedIn', token: 'grace' }, ended(refusal)],
    'grace',
    ['renew', 'storeToken'],
  ],
  [
    'a stored token that somebody replaced during the login',
    [refused(fresh), ended(renewed, { isStoredTokenReplaced: true })],
    fresh,
    ['renew'],
  ],
])('while the app runs: %s', (_, events, token, done) => {
  expect(play(started(fresh), ...events)).toEqual({ status: DONE, token, done });
});
