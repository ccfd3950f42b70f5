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

const tokenRead = (token: string | null, mayHaveCredentials = true): SessionEvent => ({
  type: 'tokenRead',
  token,
  mayHaveCredentials,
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

const noCredentials: RenewalOutcome = { kind: 'noCredentials' };
const patienceEnded: SessionEvent = { type: 'patienceEnded' };
const due = (attempt: number): SessionEvent => ({ type: 'renewalDue', attempt });
const accepted = (token: string): SessionEvent => ({ type: 'requestAccepted', token });

const { DONE, EVALUATING, WAITING_AUTHENTICATION } = ERenewalStatus;

test.each<[string, SessionEvent[], ERenewalStatus, string | null, string[]]>([
  ['before the store has answered', [], EVALUATING, null, []],
  ['a guest', [tokenRead(null)], DONE, null, []],
  ['a token with time left', [tokenRead(fresh)], DONE, fresh, []],
  ['an unreadable token', [tokenRead('nonsense')], DONE, 'nonsense', []],
  ['a token that ends in two days', [tokenRead(aging)], DONE, aging, ['renew']],
  ['the same without credentials', [tokenRead(aging, false)], DONE, aging, []],
  ['an expired token', [tokenRead(expired)], WAITING_AUTHENTICATION, expired, ['renew']],
  // The shop ends it, not the phone's clock.
  ['the same without credentials', [tokenRead(expired, false)], DONE, expired, []],
  [
    'a renewed expired token',
    [tokenRead(expired), ended(renewed)],
    DONE,
    'new',
    ['renew', 'storeToken', 'refreshHomePage'],
  ],
  [
    'a refused renewal of an expired token',
    [tokenRead(expired), ended(refusal)],
    DONE,
    null,
    ['renew', 'storeToken', 'clearCustomer'],
  ],
  [
    'a refused renewal of a token that still holds',
    [tokenRead(aging), ended(refusal)],
    DONE,
    aging,
    ['renew', 'removeCredentials'],
  ],
  [
    'an expired token, offline',
    [tokenRead(expired), ended(offline)],
    DONE,
    expired,
    ['renew', 'renewLater'],
  ],
  [
    'the same, with a later answer',
    [tokenRead(expired), ended(offline), due(2), ended(renewed, { attempt: 3 })],
    DONE,
    'new',
    ['renew', 'renewLater', 'renew', 'storeToken', 'refreshHomePage', 'announceRenewal'],
  ],
  [
    'an expired token whose renewal is refused after the first screen',
    [tokenRead(expired), patienceEnded, ended(refusal)],
    DONE,
    expired,
    ['renew', 'announceExpiry'],
  ],
  ['a store that does not answer', [patienceEnded], DONE, null, []],
  ['a refusal meanwhile', [patienceEnded, refused(null)], DONE, null, []],
  [
    'a store that answers late',
    [patienceEnded, tokenRead(fresh)],
    DONE,
    fresh,
    ['announceRenewal'],
  ],
  [
    'a store that tells an expired token late',
    [patienceEnded, tokenRead(expired), ended(renewed)],
    DONE,
    'new',
    ['renew', 'storeToken', 'refreshHomePage', 'announceRenewal'],
  ],
  [
    'a store that answers after a login',
    [patienceEnded, { type: 'loggedIn', token: 'grace' }, tokenRead(fresh)],
    DONE,
    'grace',
    ['storeToken'],
  ],
])('at start: %s', (_, events, status, token, done) => {
  expect(play(...events)).toEqual({ status, token, done });
});

test('a token is renewed as soon as less than five days are left', () => {
  expect(play(tokenRead(tokenUntil(now + RENEWAL_MARGIN))).done).toEqual([]);
  expect(play(tokenRead(tokenUntil(now + RENEWAL_MARGIN - 1))).done).toEqual(['renew']);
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
  ['no credentials', [refused(fresh), ended(noCredentials)], fresh, ['renew', 'announceExpiry']],
  [
    'a login that got no answer, and further refusals until the next one',
    [refused(fresh), ended(offline), refused(fresh), due(2), ended(renewed, { attempt: 3 })],
    'new',
    ['renew', 'renewLater', 'renew', ...silent],
  ],
  [
    'a new token that is refused at once',
    [refused(fresh), ended(renewed), refused('new'), refused('new'), due(2)],
    'new',
    ['renew', ...silent, 'renewLater', 'renew'],
  ],
  [
    'a new token that is refused after a late answer to the old one',
    [refused(fresh), ended(renewed), accepted(fresh), refused('new')],
    'new',
    ['renew', ...silent, 'renewLater'],
  ],
  [
    'a request that is forbidden with the new token too',
    [refused(fresh), ended(renewed), refused('new', 'Forbidden request')],
    'new',
    ['renew', ...silent],
  ],
  [
    'a new token that is lost after it was accepted',
    [refused(fresh), ended(renewed), accepted('new'), refused('new', 'Forbidden request')],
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
    'a logout before the next try',
    [refused(fresh), ended(offline), { type: 'loggedOut' }, due(2)],
    null,
    ['renew', 'renewLater', 'storeToken'],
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
  expect(play(tokenRead(fresh), ...events)).toEqual({ status: DONE, token, done });
});
