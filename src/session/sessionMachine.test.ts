import {
  ERenewalStatus,
  initialSessionState,
  RENEWAL_MARGIN,
  startStatus,
  stepSession,
  type RenewalOutcome,
  type SessionEvent,
} from './sessionMachine';

const now = Date.parse('2026-06-01T12:00:00Z');
const day = 24 * 60 * 60 * 1000;

const tokenUntil = (end: number, name = 'ada') =>
  `e30.${Buffer.from(JSON.stringify({ name, exp: end / 1000 })).toString('base64url')}.`;

/** An event, or the seconds until the next one. */
type Play = SessionEvent | number;

/** Applies the events. `done` lists the types of their effects, except logs. */
function play(...events: Play[]) {
  let state = initialSessionState;
  let time = now;
  const done: string[] = [];
  for (const event of events) {
    if (typeof event === 'number') {
      time += event * 1000;
      continue;
    }
    const step = stepSession(state, event, time);
    state = step.state;
    step.effects.forEach((effect) => {
      if (effect.type !== 'log') done.push(effect.type);
    });
  }
  return { token: state.token, status: startStatus(state), done };
}

const tokenRead = (token: string | null, mayHaveCredentials = true): SessionEvent => ({
  type: 'tokenRead',
  token,
  mayHaveCredentials,
});
const ended = (
  outcome: RenewalOutcome,
  { attempt = 1, isStoredTokenReplaced = false } = {},
): SessionEvent => ({ type: 'renewalEnded', attempt, outcome, isStoredTokenReplaced });
const refused = (token: string | null, request = 'bag', sentAt = now): SessionEvent => ({
  type: 'requestRefused',
  token,
  request,
  sentAt,
});

const fresh = tokenUntil(now + 30 * day);
const aging = tokenUntil(now + 2 * day);
const expired = tokenUntil(now - day);
const renewed: RenewalOutcome = { kind: 'renewed', token: 'new' };
const offline: RenewalOutcome = { kind: 'unanswered', error: new Error('Network request failed') };
const refusal: RenewalOutcome = { kind: 'refused', error: new Error('No such account') };

const noCredentials: RenewalOutcome = { kind: 'noCredentials' };
const startTimedOut: SessionEvent = { type: 'startTimedOut' };
const due = (attempt: number): SessionEvent => ({ type: 'renewalDue', attempt });
const checked = (attempt: number, isRefused = true): SessionEvent => ({
  type: 'tokenChecked',
  attempt,
  isRefused,
});
const accepted = (token: string, request = 'orders', requiresLogin = true): SessionEvent => ({
  type: 'requestAccepted',
  token,
  request,
  requiresLogin,
});

const { DONE, EVALUATING, WAITING_AUTHENTICATION } = ERenewalStatus;

test.each<[string, Play[], ERenewalStatus, string | null, string[]]>([
  ['before the store has answered', [], EVALUATING, null, []],
  ['a guest', [tokenRead(null)], DONE, null, []],
  ['a token with time left', [tokenRead(fresh)], DONE, fresh, []],
  ['an unreadable token', [tokenRead('nonsense')], DONE, 'nonsense', []],
  ['a token that expires in two days', [tokenRead(aging)], DONE, aging, ['renew']],
  ['the same without credentials', [tokenRead(aging, false)], DONE, aging, []],
  ['an expired token', [tokenRead(expired)], WAITING_AUTHENTICATION, expired, ['renew']],
  // The server decides when this session ends, not the phone's clock.
  ['the same without credentials', [tokenRead(expired, false)], DONE, expired, []],
  [
    'an expired token that is renewed',
    [tokenRead(expired), ended(renewed)],
    DONE,
    'new',
    ['renew', 'storeToken', 'refreshHomePage'],
  ],
  [
    'an expired token whose renewal is refused',
    [tokenRead(expired), ended(refusal)],
    DONE,
    null,
    ['renew', 'storeToken', 'clearCustomer'],
  ],
  [
    'a valid token whose renewal is refused',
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
    'an expired token that is renewed after being offline',
    [tokenRead(expired), ended(offline), due(2), ended(renewed, { attempt: 3 })],
    DONE,
    'new',
    ['renew', 'renewLater', 'renew', 'storeToken', 'refreshHomePage', 'announceRenewal'],
  ],
  [
    'an expired token whose renewal is refused after the first screen',
    [tokenRead(expired), startTimedOut, ended(refusal), checked(2)],
    DONE,
    expired,
    ['renew', 'checkToken', 'announceExpiry'],
  ],
  ['a store that does not answer', [startTimedOut], DONE, null, []],
  [
    'a refused request before the store has answered',
    [startTimedOut, refused(null)],
    DONE,
    null,
    [],
  ],
  [
    'a store that answers late',
    [startTimedOut, tokenRead(fresh)],
    DONE,
    fresh,
    ['announceRenewal'],
  ],
  [
    'a store that returns an expired token late',
    [startTimedOut, tokenRead(expired), ended(renewed)],
    DONE,
    'new',
    ['renew', 'storeToken', 'refreshHomePage', 'announceRenewal'],
  ],
  [
    'a store that answers after a login',
    [startTimedOut, { type: 'loggedIn', token: 'grace' }, tokenRead(fresh)],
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
const renewedOnce = [refused(fresh), ended(renewed)];

test.each<[string, Play[], string | null, string[]]>([
  [
    'several refused requests, one of them after the renewal',
    [refused(fresh), refused(fresh, 'wishes'), ended(renewed), refused(fresh, 'orders')],
    'new',
    ['renew', ...silent],
  ],
  [
    'a refused silent login',
    [refused(fresh), ended(refusal), checked(2)],
    fresh,
    ['renew', 'checkToken', 'announceExpiry'],
  ],
  [
    'no credentials',
    [refused(fresh), ended(noCredentials), checked(2)],
    fresh,
    ['renew', 'checkToken', 'announceExpiry'],
  ],
  [
    'no credentials, and a connection that is lost for a while',
    [refused(fresh), ended(noCredentials), checked(2, false), due(3), checked(4)],
    fresh,
    ['renew', 'checkToken', 'renewLater', 'checkToken', 'announceExpiry'],
  ],
  [
    'a new login while the old token is being checked',
    [refused(fresh), ended(noCredentials), { type: 'loggedIn', token: 'grace' }, checked(2)],
    'grace',
    ['renew', 'checkToken', 'storeToken'],
  ],
  [
    'a silent login without an answer, and another refused request before the next attempt',
    [refused(fresh), ended(offline), refused(fresh), due(2), ended(renewed, { attempt: 3 })],
    'new',
    ['renew', 'renewLater', 'renew', ...silent],
  ],
  [
    'a new token that is refused at once',
    [...renewedOnce, refused('new'), refused('new'), due(2)],
    'new',
    ['renew', ...silent, 'renewLater', 'renew'],
  ],
  [
    'a new token that is refused although requests of guests succeed',
    [...renewedOnce, accepted(fresh), accepted('new', 'sales', false), refused('new'), due(2)],
    'new',
    ['renew', ...silent, 'renewLater', 'renew'],
  ],
  [
    'a session that expires again soon, although other requests succeeded in between',
    [...renewedOnce, accepted('new', 'bag'), accepted('new'), 50, refused('new'), due(2)],
    'new',
    ['renew', ...silent, 'renewLater', 'renew'],
  ],
  [
    'a session that expires again later',
    [...renewedOnce, accepted('new'), 70, refused('new')],
    'new',
    ['renew', ...silent, 'renew'],
  ],
  [
    'a logout during the silent login',
    [refused(fresh), { type: 'loggedOut' }, ended(renewed)],
    null,
    ['renew', 'storeToken'],
  ],
  [
    'a logout before the next attempt',
    [refused(fresh), ended(offline), { type: 'loggedOut' }, due(2)],
    null,
    ['renew', 'renewLater', 'storeToken'],
  ],
  [
    'a new login during the silent login',
    [refused(fresh), { type: 'loggedIn', token: 'grace' }, ended(refusal)],
    'grace',
    ['renew', 'storeToken'],
  ],
  [
    'a stored token that was replaced during the silent login',
    [refused(fresh), ended(renewed, { isStoredTokenReplaced: true })],
    fresh,
    ['renew'],
  ],
])('while the app runs: %s', (_, events, token, done) => {
  expect(play(tokenRead(fresh), ...events)).toEqual({ status: DONE, token, done });
});

const orders = refused(fresh, 'orders');

test.each<[string, Play[], string[]]>([
  [
    'refused again after the renewal, when another request has succeeded with the new token',
    [...renewedOnce, accepted('new'), refused('new'), 100, refused('new')],
    ['renew', ...silent],
  ],
  [
    'refused again after the renewal, before another request succeeds with the new token',
    [...renewedOnce, refused('new'), accepted('new'), due(2), refused('new')],
    ['renew', ...silent, 'renewLater'],
  ],
  [
    'refused again after the renewal, when another request had succeeded with the old token',
    [accepted(fresh), ...renewedOnce, refused('new')],
    ['renew', ...silent],
  ],
  [
    'two refused requests, one of them late',
    [refused(fresh), ...renewedOnce, orders, accepted('new', 'wishes'), refused('new', 'orders')],
    ['renew', ...silent],
  ],
  [
    'a second request that is refused for the first time',
    [...renewedOnce, accepted('new'), refused('new'), refused('new', 'wishes')],
    ['renew', ...silent, 'renewLater'],
  ],
  [
    'without credentials, when another request has succeeded',
    [accepted(fresh), refused(fresh), ended(noCredentials), refused(fresh)],
    ['renew', 'removeCredentials'],
  ],
  [
    'with wrong credentials, before another request succeeds',
    [refused(fresh), ended(refusal), accepted(fresh), checked(2)],
    ['renew', 'checkToken', 'removeCredentials'],
  ],
  [
    'without credentials, when only the check of the token succeeds',
    [refused(fresh), ended(noCredentials), accepted(fresh), checked(2, false), refused(fresh)],
    ['renew', 'checkToken', 'removeCredentials'],
  ],
])("a forbidden request doesn't end the session: %s", (_, events, done) => {
  expect(play(tokenRead(fresh), ...events).done).toEqual(done);
});
