import type { LoginOutcome } from './loginOutcome';
import { ERenewalStatus } from './renewalStatus';
import { tokenExpiry } from './tokenExpiry';
import {
  afterAnswer,
  areOnlyRequestsRefused,
  isAnsweredSince,
  isJustRenewed,
  renewedStanding,
  unknownStanding,
  type TokenStanding,
} from './tokenStanding';

/** A token with less time left than this is renewed when the app starts. */
export const RENEWAL_MARGIN = 5 * 24 * 60 * 60 * 1000;

type Renewal = {
  attempt: number;
  reason: 'start' | 'refusal';
  isTokenExpired: boolean;
  /** The first screen waits for it. */
  holdsAppBack: boolean;
  /** What is answered from then on shows that the token holds all the same. */
  doubtedSince: number;
  /** Why there will be no login. Only the shop's other answers can still save the session. */
  hopeless?: string;
};

type SessionState = {
  hasStarted: boolean;
  /** False while the store can't say whether there is a session. */
  isTokenKnown: boolean;
  /** What requests carry; null for a guest. */
  token: string | null;
  standing: TokenStanding;
  /** Under way, or waiting for its next try. */
  renewal: Renewal | null;
  attempts: number;
};

/** How a login with the saved credentials ended. */
export type RenewalOutcome = LoginOutcome | { kind: 'noCredentials' };

/** The name of what was asked, and the token that it carried. */
export type AnsweredRequest = { request: string; token: string | null };

export type SessionEvent =
  /** The store has told the token, at start or late. */
  | { type: 'tokenRead'; token: string | null; mayHaveCredentials: boolean }
  /** The store, or the login at start, has kept the first screen waiting for long enough. */
  | { type: 'patienceEnded' }
  | { type: 'loggedIn'; token: string }
  | { type: 'loggedOut' }
  | ({ type: 'requestAccepted'; isCustomersOwn: boolean } & AnsweredRequest)
  | ({ type: 'requestRefused'; sentAt: number } & AnsweredRequest)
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
  standing: unknownStanding,
  renewal: null,
  attempts: 0,
};

export function renewalStatus({ hasStarted, renewal }: SessionState): ERenewalStatus {
  if (!hasStarted) return ERenewalStatus.EVALUATING;
  return renewal?.holdsAppBack ? ERenewalStatus.WAITING_AUTHENTICATION : ERenewalStatus.DONE;
}

/** What the session becomes after an event, and what has to be done about it. */
export function stepSession(state: SessionState, event: SessionEvent, now: number): Step {
  switch (event.type) {
    case 'tokenRead':
      return state.isTokenKnown ? unchanged(state) : takeStoredToken(state, event, now);
    case 'patienceEnded':
      return openApp(state);
    case 'loggedIn':
      return replaceToken(state, event.token);
    case 'loggedOut':
      return replaceToken(state, null);
    case 'requestAccepted':
      return event.token === state.token
        ? unchanged({ ...state, standing: afterAnswer(state.standing, event, now) })
        : unchanged(state);
    case 'requestRefused':
      return refuse(state, event, now);
    case 'renewalDue':
      return state.renewal?.attempt === event.attempt
        ? resumeRenewal(state, state.renewal)
        : unchanged(state);
    case 'renewalEnded':
      return endRenewal(state, event, now);
  }
}

const unchanged = (state: SessionState): Step => ({ state, effects: [] });

type EventOf<Type extends SessionEvent['type']> = Extract<SessionEvent, { type: Type }>;

/** A renewal under way belongs to the session before; without it, its answer is dropped. */
const replaceToken = (state: SessionState, token: string | null): Step => ({
  state: { ...state, token, isTokenKnown: true, standing: unknownStanding, renewal: null },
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

function takeStoredToken(state: SessionState, event: EventOf<'tokenRead'>, now: number): Step {
  const isLate = state.hasStarted;
  const known = { ...state, hasStarted: true, isTokenKnown: true, token: event.token || null };
  const { state: next, effects } = judgeStoredToken(known, event, isLate, now);
  // What was asked for without the token was refused, or answered as to a guest.
  const isMissed = isLate && next.token !== null && !next.renewal?.isTokenExpired;
  return { state: next, effects: isMissed ? [...effects, { type: 'announceRenewal' }] : effects };
}

function judgeStoredToken(
  state: SessionState,
  { mayHaveCredentials }: EventOf<'tokenRead'>,
  isLate: boolean,
  now: number,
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
    { reason: 'start', isTokenExpired, holdsAppBack: isTokenExpired && !isLate, doubtedSince: 0 },
    { type: 'log', reason: 'start', message, extra: { isTokenExpired } },
  );
}

function refuse(state: SessionState, event: EventOf<'requestRefused'>, now: number): Step {
  const { token, request, sentAt } = event;
  const { refused, refusedBefore } = state.standing;
  const know = (standing: Partial<TokenStanding>): SessionState => ({
    ...state,
    standing: { ...state.standing, ...standing },
  });
  if (!state.isTokenKnown || refused.includes(request)) return unchanged(state);
  if (token !== state.token) return unchanged(know({ refusedBefore: [...refusedBefore, request] }));

  const next = know({ refused: [...refused, request] });
  // One login answers for all requests that the same token lost, however late they come back.
  if (state.renewal) return unchanged(next);
  const reason: Reason = {
    reason: 'refusal',
    isTokenExpired: true,
    holdsAppBack: false,
    doubtedSince: sentAt,
  };
  if (isJustRenewed(state.standing, now)) {
    return areOnlyRequestsRefused(next.standing) ? unchanged(next) : renewLater(next, reason);
  }
  return beginRenewal(know({ refused: [request], refusedBefore: [] }), reason, {
    type: 'log',
    reason: 'refusal',
    message: 'Session not found, trying to reauthenticate',
  });
}

function resumeRenewal(state: SessionState, renewal: Renewal): Step {
  const ended: SessionState = { ...state, renewal: null };
  if (renewal.hopeless) return giveUp(ended, renewal, renewal.hopeless);
  return renewal.reason === 'refusal' && areOnlyRequestsRefused(state.standing)
    ? unchanged(ended)
    : beginRenewal(state, renewal);
}

/** Without a login the session is over, unless the shop goes on answering: then it never was. */
function giveUp(state: SessionState, renewal: Renewal, why: string): Step {
  if (isAnsweredSince(state.standing, renewal.doubtedSince)) {
    return { state, effects: [{ type: 'removeCredentials' }] };
  }
  // The answers to what was sent beside the refused request may still be on their way.
  if (!renewal.hopeless) return renewLater(state, { ...renewal, hopeless: why });
  return {
    state,
    effects: [
      ...[why, 'Session has expired'].map(
        (message) => ({ type: 'log', reason: 'refusal', message }) as const,
      ),
      { type: 'announceExpiry', token: state.token },
    ],
  };
}

function endRenewal(state: SessionState, event: EventOf<'renewalEnded'>, now: number): Step {
  const { renewal } = state;
  if (renewal?.attempt !== event.attempt) return unchanged(state);
  const ended: SessionState = { ...state, renewal: null };
  if (event.isStoredTokenReplaced) return unchanged({ ...ended, standing: unknownStanding });
  switch (event.outcome.kind) {
    case 'renewed':
      return takeNewToken(ended, event.outcome.token, renewal, now);
    case 'unanswered':
      return renewLater(ended, renewal);
    case 'refused':
      if (renewal.holdsAppBack) return clearCustomer(ended);
      // The token still holds; only the next loss of the session will end it.
      if (!renewal.isTokenExpired)
        return { state: ended, effects: [{ type: 'removeCredentials' }] };
      return giveUp(ended, renewal, 'Failed to login again');
    case 'noCredentials':
      return renewal.reason === 'start'
        ? unchanged(ended)
        : giveUp(ended, renewal, 'Failed to retrieve credentials from local storage');
  }
}

/** Before the first screen there is nobody to tell. */
const clearCustomer = (state: SessionState): Step => ({
  state: { ...state, token: null, standing: unknownStanding },
  effects: [{ type: 'storeToken', token: null }, { type: 'clearCustomer' }],
});

function takeNewToken(state: SessionState, token: string, renewal: Renewal, now: number): Step {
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
    state: {
      ...state,
      token,
      standing: renewedStanding(state.standing, renewal.doubtedSince, now),
    },
    effects: [
      { type: 'storeToken', token },
      log,
      ...(reason === 'start' ? [{ type: 'refreshHomePage', token } as const] : []),
      // What the old token was refused is asked for anew.
      ...(isTokenExpired && !holdsAppBack ? [{ type: 'announceRenewal' } as const] : []),
    ],
  };
}
