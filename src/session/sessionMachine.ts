import type { LoginOutcome } from './loginOutcome';
import { ERenewalStatus } from './renewalStatus';
import { tokenExpiry } from './tokenExpiry';

/** A token with less time left than this is renewed when the app starts. */
export const RENEWAL_MARGIN = 5 * 24 * 60 * 60 * 1000;

/** The server's words for a session that is gone, matched exactly. */
export const SESSION_LOSS_MESSAGES = [
  'Session not found',
  'Invalid access token in header',
  'Forbidden request',
] as const;
export type SessionLoss = (typeof SESSION_LOSS_MESSAGES)[number];

type Renewal = {
  attempt: number;
  reason: 'start' | 'refusal';
  isTokenExpired: boolean;
};

export type SessionState = {
  hasStarted: boolean;
  /** What requests carry; null for a guest. */
  token: string | null;
  /** False for a new token until an answer shows that the server knows it. */
  isTokenProven: boolean;
  renewal: Renewal | null;
  attempts: number;
};

/** How a login with the saved credentials ended. */
export type RenewalOutcome = LoginOutcome | { kind: 'noCredentials' };

export type SessionEvent =
  | { type: 'started'; token: string | null; hasCredentials: boolean; now: number }
  | { type: 'loggedIn'; token: string }
  | { type: 'loggedOut' }
  | { type: 'requestAccepted'; token: string | null }
  | { type: 'requestRefused'; token: string | null; message: SessionLoss }
  | {
      type: 'renewalEnded';
      attempt: number;
      outcome: RenewalOutcome;
      /** The stored token is no longer the one that the attempt began with. */
      isStoredTokenReplaced: boolean;
    };

export type SessionEffect =
  | { type: 'storeToken'; token: string | null }
  /** Log in with the saved credentials and report the outcome of this attempt. */
  | ({ type: 'renew' } & Renewal)
  | { type: 'announceRenewal' }
  | { type: 'announceExpiry'; token: string | null }
  | { type: 'refreshHomePage'; token: string }
  | { type: 'clearCustomer' }
  | { type: 'removeCredentials' }
  | { type: 'log'; reason: Renewal['reason']; message: string; extra?: Record<string, unknown> };

type Step = { state: SessionState; effects: readonly SessionEffect[] };

export const initialSessionState: SessionState = {
  hasStarted: false,
  token: null,
  isTokenProven: true,
  renewal: null,
  attempts: 0,
};

export function renewalStatus({ hasStarted, renewal }: SessionState): ERenewalStatus {
  if (!hasStarted) return ERenewalStatus.EVALUATING;
  return renewal?.reason === 'start' && renewal.isTokenExpired
    ? ERenewalStatus.WAITING_AUTHENTICATION
    : ERenewalStatus.DONE;
}

/** What the session becomes after an event, and what has to be done about it. */
export function stepSession(state: SessionState, event: SessionEvent): Step {
  switch (event.type) {
    case 'started':
      return state.hasStarted ? unchanged(state) : start(state, event);
    case 'loggedIn':
      // A renewal under way belongs to the session before; without it, its answer is dropped.
      return {
        state: { ...state, token: event.token, isTokenProven: false, renewal: null },
        effects: [{ type: 'storeToken', token: event.token }],
      };
    case 'loggedOut':
      return {
        state: { ...state, token: null, isTokenProven: true, renewal: null },
        effects: [{ type: 'storeToken', token: null }],
      };
    case 'requestAccepted':
      return event.token !== state.token || state.isTokenProven
        ? unchanged(state)
        : { state: { ...state, isTokenProven: true }, effects: [] };
    case 'requestRefused':
      return refuse(state, event);
    case 'renewalEnded':
      return endRenewal(state, event);
  }
}

const unchanged = (state: SessionState): Step => ({ state, effects: [] });

type EventOf<Type extends SessionEvent['type']> = Extract<SessionEvent, { type: Type }>;

function beginRenewal(
  state: SessionState,
  reason: Renewal['reason'],
  isTokenExpired: boolean,
  log: SessionEffect,
): Step {
  const renewal = { attempt: state.attempts + 1, reason, isTokenExpired };
  return {
    state: { ...state, renewal, attempts: renewal.attempt },
    effects: [log, { type: 'renew', ...renewal }],
  };
}

function start(state: SessionState, { token, hasCredentials, now }: EventOf<'started'>): Step {
  const started: SessionState = { ...state, hasStarted: true, token: token || null };
  if (!started.token) return unchanged(started);

  const expiry = tokenExpiry(started.token);
  if (expiry === 'unreadable') {
    const message = 'Session renewal at app start failed: error decoding the token';
    return { state: started, effects: [{ type: 'log', reason: 'start', message }] };
  }
  if (expiry === null) return unchanged(started);

  const isTokenExpired = expiry < now;
  if (expiry - now < RENEWAL_MARGIN && hasCredentials) {
    const message = 'Session renewal at app start initiated';
    const log = { type: 'log', reason: 'start', message, extra: { isTokenExpired } } as const;
    return beginRenewal(started, 'start', isTokenExpired, log);
  }
  return isTokenExpired ? clearCustomer(started) : unchanged(started);
}

const clearCustomer = (state: SessionState): Step => ({
  state: { ...state, token: null, isTokenProven: true },
  effects: [{ type: 'storeToken', token: null }, { type: 'clearCustomer' }],
});

const expire = (state: SessionState, reports: readonly string[] = []): Step => ({
  state,
  effects: [
    ...[...reports, 'Session has expired'].map(
      (message) => ({ type: 'log', reason: 'refusal', message }) as const,
    ),
    { type: 'announceExpiry', token: state.token },
  ],
});

function refuse(state: SessionState, { token, message }: EventOf<'requestRefused'>): Step {
  // One login answers for all requests that the same token lost, however late they come back.
  if (state.renewal || token !== state.token) return unchanged(state);
  if (!state.isTokenProven) {
    // Another login would only bring another such token. A forbidden request may be about
    // the request; the other messages are about the session.
    return message === 'Forbidden request' ? unchanged(state) : expire(state);
  }
  return beginRenewal(state, 'refusal', false, {
    type: 'log',
    reason: 'refusal',
    message: 'Session not found, trying to reauthenticate',
  });
}

function endRenewal(state: SessionState, event: EventOf<'renewalEnded'>): Step {
  const { renewal } = state;
  if (renewal?.attempt !== event.attempt) return unchanged(state);
  const ended: SessionState = { ...state, renewal: null };
  if (event.isStoredTokenReplaced) return unchanged(ended);
  return renewal.reason === 'start'
    ? endStartRenewal(ended, event.outcome, renewal.isTokenExpired)
    : endSilentRenewal(ended, event.outcome);
}

const renewed = (state: SessionState, token: string): SessionState => ({
  ...state,
  token,
  isTokenProven: false,
});

function endStartRenewal(
  state: SessionState,
  outcome: RenewalOutcome,
  isTokenExpired: boolean,
): Step {
  if (outcome.kind === 'renewed') {
    const message = 'Session renewal at app start successful';
    return {
      state: renewed(state, outcome.token),
      effects: [
        { type: 'log', reason: 'start', message, extra: { isTokenExpired } },
        { type: 'storeToken', token: outcome.token },
        { type: 'refreshHomePage', token: outcome.token },
      ],
    };
  }
  if (outcome.kind === 'unanswered') return unchanged(state);
  return isTokenExpired
    ? clearCustomer(state)
    : { state, effects: [{ type: 'removeCredentials' }] };
}

function endSilentRenewal(state: SessionState, outcome: RenewalOutcome): Step {
  switch (outcome.kind) {
    case 'renewed':
      return {
        state: renewed(state, outcome.token),
        effects: [
          { type: 'storeToken', token: outcome.token },
          { type: 'log', reason: 'refusal', message: 'Successfully logged again' },
          { type: 'announceRenewal' },
        ],
      };
    case 'refused':
      return expire(state, ['Failed to login again']);
    case 'noCredentials':
      return expire(state, ['Failed to retrieve credentials from local storage']);
    case 'unanswered':
      return unchanged(state);
  }
}
