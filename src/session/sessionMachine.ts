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
  /** The first screen waits for it. */
  holdsAppBack: boolean;
};

export type SessionState = {
  hasStarted: boolean;
  /** False while the store can't say whether there is a session. */
  isTokenKnown: boolean;
  /** What requests carry; null for a guest. */
  token: string | null;
  /** False for a new token until an answer shows that the server knows it. */
  isTokenProven: boolean;
  /** Under way, or waiting for its next try. */
  renewal: Renewal | null;
  attempts: number;
};

/** How a login with the saved credentials ended. */
export type RenewalOutcome = LoginOutcome | { kind: 'noCredentials' };

export type SessionEvent =
  /** The store has told the token, at start or late. */
  | { type: 'tokenRead'; token: string | null; mayHaveCredentials: boolean; now: number }
  /** The store, or the login at start, has kept the first screen waiting for long enough. */
  | { type: 'patienceEnded' }
  | { type: 'loggedIn'; token: string }
  | { type: 'loggedOut' }
  | { type: 'requestAccepted'; token: string | null }
  | { type: 'requestRefused'; token: string | null; message: SessionLoss }
  | { type: 'renewalDue'; attempt: number }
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
  /** Say after a pause that this attempt is due. */
  | { type: 'renewLater'; attempt: number }
  | { type: 'announceRenewal' }
  | { type: 'announceExpiry'; token: string | null }
  | { type: 'refreshHomePage'; token: string }
  | { type: 'clearCustomer' }
  | { type: 'removeCredentials' }
  | { type: 'log'; reason: Renewal['reason']; message: string; extra?: Record<string, unknown> };

type Step = { state: SessionState; effects: readonly SessionEffect[] };

export const initialSessionState: SessionState = {
  hasStarted: false,
  isTokenKnown: false,
  token: null,
  isTokenProven: true,
  renewal: null,
  attempts: 0,
};

export function renewalStatus({ hasStarted, renewal }: SessionState): ERenewalStatus {
  if (!hasStarted) return ERenewalStatus.EVALUATING;
  return renewal?.holdsAppBack ? ERenewalStatus.WAITING_AUTHENTICATION : ERenewalStatus.DONE;
}

/** What the session becomes after an event, and what has to be done about it. */
export function stepSession(state: SessionState, event: SessionEvent): Step {
  switch (event.type) {
    case 'tokenRead':
      return state.isTokenKnown ? unchanged(state) : takeStoredToken(state, event);
    case 'patienceEnded':
      return openApp(state);
    case 'loggedIn':
      return replaceToken(state, event.token);
    case 'loggedOut':
      return replaceToken(state, null);
    case 'requestAccepted':
      return event.token !== state.token || state.isTokenProven
        ? unchanged(state)
        : { state: { ...state, isTokenProven: true }, effects: [] };
    case 'requestRefused':
      return refuse(state, event);
    case 'renewalDue':
      return state.renewal?.attempt === event.attempt
        ? beginRenewal(state, state.renewal)
        : unchanged(state);
    case 'renewalEnded':
      return endRenewal(state, event);
  }
}

const unchanged = (state: SessionState): Step => ({ state, effects: [] });

type EventOf<Type extends SessionEvent['type']> = Extract<SessionEvent, { type: Type }>;

/** A renewal under way belongs to the session before; without it, its answer is dropped. */
const replaceToken = (state: SessionState, token: string | null): Step => ({
  state: { ...state, token, isTokenKnown: true, isTokenProven: token === null, renewal: null },
  effects: [{ type: 'storeToken', token }],
});

const openApp = (state: SessionState): Step => {
  const renewal = state.renewal && { ...state.renewal, holdsAppBack: false };
  return renewalStatus(state) === ERenewalStatus.DONE
    ? unchanged(state)
    : { state: { ...state, hasStarted: true, renewal }, effects: [] };
};

type Reason = Omit<Renewal, 'attempt'>;

function beginRenewal(state: SessionState, reason: Reason, ...logs: SessionEffect[]): Step {
  const renewal = { ...reason, attempt: state.attempts + 1 };
  return {
    state: { ...state, renewal, attempts: renewal.attempt },
    effects: [...logs, { type: 'renew', ...renewal }],
  };
}

/** Nobody has said that the credentials are wrong: token, credentials and bag stay. */
function renewLater(state: SessionState, reason: Reason): Step {
  const renewal = { ...reason, attempt: state.attempts + 1, holdsAppBack: false };
  return {
    state: { ...state, renewal, attempts: renewal.attempt },
    effects: [{ type: 'renewLater', attempt: renewal.attempt }],
  };
}

function takeStoredToken(state: SessionState, event: EventOf<'tokenRead'>): Step {
  const isLate = state.hasStarted;
  const known = { ...state, hasStarted: true, isTokenKnown: true, token: event.token || null };
  const { state: next, effects } = judgeStoredToken(known, event, isLate);
  // What was asked for without the token was refused, or answered as to a guest.
  const isMissed = isLate && next.token !== null && !next.renewal?.isTokenExpired;
  return { state: next, effects: isMissed ? [...effects, { type: 'announceRenewal' }] : effects };
}

function judgeStoredToken(
  state: SessionState,
  { mayHaveCredentials, now }: EventOf<'tokenRead'>,
  isLate: boolean,
): Step {
  if (!state.token) return unchanged(state);
  const expiry = tokenExpiry(state.token);
  if (expiry === 'unreadable') {
    const message = 'Session renewal at app start failed: error decoding the token';
    return { state, effects: [{ type: 'log', reason: 'start', message }] };
  }
  // Without credentials the server decides: a phone's clock may be wrong.
  if (expiry === null || expiry - now >= RENEWAL_MARGIN || !mayHaveCredentials) {
    return unchanged(state);
  }
  const isTokenExpired = expiry < now;
  const message = 'Session renewal at app start initiated';
  return beginRenewal(
    state,
    { reason: 'start', isTokenExpired, holdsAppBack: isTokenExpired && !isLate },
    { type: 'log', reason: 'start', message, extra: { isTokenExpired } },
  );
}

const expire = (state: SessionState, report: string): Step => ({
  state,
  effects: [
    ...[report, 'Session has expired'].map(
      (message) => ({ type: 'log', reason: 'refusal', message }) as const,
    ),
    { type: 'announceExpiry', token: state.token },
  ],
});

const afterRefusal: Reason = { reason: 'refusal', isTokenExpired: true, holdsAppBack: false };

function refuse(state: SessionState, { token, message }: EventOf<'requestRefused'>): Step {
  // One login answers for all requests that the same token lost, however late they come back.
  if (state.renewal || !state.isTokenKnown || token !== state.token) return unchanged(state);
  if (!state.isTokenProven) {
    // Another login may only bring another such token, so it waits. A forbidden request may be
    // about the request; the other messages are about the session.
    return message === 'Forbidden request' ? unchanged(state) : renewLater(state, afterRefusal);
  }
  return beginRenewal(state, afterRefusal, {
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
  switch (event.outcome.kind) {
    case 'renewed':
      return takeNewToken(ended, event.outcome.token, renewal);
    case 'unanswered':
      return renewLater(ended, renewal);
    case 'refused':
      if (renewal.holdsAppBack) return clearCustomer(ended);
      // The token still holds; only the next loss of the session will end it.
      if (!renewal.isTokenExpired)
        return { state: ended, effects: [{ type: 'removeCredentials' }] };
      return expire(ended, 'Failed to login again');
    case 'noCredentials':
      return renewal.reason === 'start'
        ? unchanged(ended)
        : expire(ended, 'Failed to retrieve credentials from local storage');
  }
}

/** Before the first screen there is nobody to tell. */
const clearCustomer = (state: SessionState): Step => ({
  state: { ...state, token: null, isTokenProven: true },
  effects: [{ type: 'storeToken', token: null }, { type: 'clearCustomer' }],
});

function takeNewToken(state: SessionState, token: string, renewal: Renewal): Step {
  const { reason, isTokenExpired, holdsAppBack } = renewal;
  const log: SessionEffect =
    reason === 'start'
      ? {
          type: 'log',
          reason,
          message: 'Session renewal at app start successful',
          extra: { isTokenExpired },
        }
      : { type: 'log', reason, message: 'Successfully logged again' };
  return {
    state: { ...state, token, isTokenProven: false },
    effects: [
      { type: 'storeToken', token },
      log,
      ...(reason === 'start' ? [{ type: 'refreshHomePage', token } as const] : []),
      // What the old token was refused is asked for anew.
      ...(isTokenExpired && !holdsAppBack ? [{ type: 'announceRenewal' } as const] : []),
    ],
  };
}
