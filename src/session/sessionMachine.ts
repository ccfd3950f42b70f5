import { withoutEffects, type Step as StepOf } from '../base/machine';
import type { LoginOutcome } from './loginOutcome';
import { tokenExpiry } from './tokenExpiry';
import {
  addAcceptedRequest,
  isRefusalUnrelatedToToken,
  isAnsweredSince,
  isJustRenewed,
  renewedTokenStatus,
  unknownTokenStatus,
  type TokenStatus,
} from './tokenStatus';

/** In milliseconds. If a token expires sooner than this, it is renewed when the app starts. */
export const RENEWAL_MARGIN = 5 * 24 * 60 * 60 * 1000;

type Renewal = {
  attempt: number;
  reason: 'start' | 'refusal';
  isTokenExpired: boolean;
  /** Whether the first screen waits for this renewal. */
  blocksFirstScreen: boolean;
  /** When the refused request was sent; 0 at app start. A token accepted since then is still valid. */
  refusedRequestSentAt: number;
  /**
   * True if a silent login isn't possible. The app then checks whether the server still accepts the token.
   */
  isHopeless?: boolean;
};

/** The steps of checking the stored session when the app starts. */
export enum ERenewalStatus {
  /** The app is shown. */
  DONE,
  /** The stored session is being read. */
  EVALUATING,
  /** The token has expired, and a silent login is running. */
  WAITING_AUTHENTICATION,
}

type SessionState = {
  hasStarted: boolean;
  /** False until it is known whether there is a session. */
  isTokenKnown: boolean;
  /** Sent with each request. Null for a guest. */
  token: string | null;
  tokenStatus: TokenStatus;
  /** Running, or waiting for the next attempt. */
  renewal: Renewal | null;
  attempts: number;
};

/** The result of a silent login. */
export type RenewalOutcome = LoginOutcome | { kind: 'noCredentials' };

/** An operation's name, and the token that was sent with it. */
export type AnsweredRequest = { request: string; token: string | null };

export type SessionEvent =
  /** The store has answered, maybe only after the app has opened. */
  | { type: 'tokenRead'; token: string | null; mayHaveCredentials: boolean }
  /** The store or the silent login takes too long, so the app opens without waiting for it. */
  | { type: 'startTimedOut' }
  | { type: 'loggedIn'; token: string }
  | { type: 'loggedOut' }
  | ({ type: 'requestAccepted'; requiresLogin: boolean } & AnsweredRequest)
  | ({ type: 'requestRefused'; sentAt: number } & AnsweredRequest)
  | { type: 'renewalDue'; attempt: number }
  | {
      type: 'renewalEnded';
      attempt: number;
      outcome: RenewalOutcome;
      /** Whether the stored token has changed since the attempt began. */
      isStoredTokenReplaced: boolean;
    }
  /** `isRefused` means that the server has refused all queries that need a login. */
  | { type: 'tokenChecked'; attempt: number; isRefused: boolean };

export type SessionEffect =
  | { type: 'storeToken'; token: string | null }
  /** Starts a silent login. Its result arrives as `renewalEnded`. */
  | ({ type: 'renew' } & Renewal)
  /** Waits for the next pause of the backoff, then dispatches `renewalDue`. */
  | ({ type: 'renewLater' } & Renewal)
  /** Sends queries that need a login. Their result arrives as `tokenChecked`. */
  | ({ type: 'checkToken' } & Renewal)
  | { type: 'announceRenewal' }
  | { type: 'announceExpiry'; token: string | null }
  | { type: 'refreshHomePage'; token: string }
  | { type: 'clearCustomer' }
  | { type: 'removeCredentials' }
  | { type: 'log'; reason: Renewal['reason']; message: string; extra?: Record<string, unknown> };

type Step = StepOf<SessionState, SessionEffect>;

export const initialSessionState: SessionState = {
  hasStarted: false,
  isTokenKnown: false,
  token: null,
  tokenStatus: unknownTokenStatus,
  renewal: null,
  attempts: 0,
};

export function startStatus({ hasStarted, renewal }: SessionState): ERenewalStatus {
  if (!hasStarted) return ERenewalStatus.EVALUATING;
  return renewal?.blocksFirstScreen ? ERenewalStatus.WAITING_AUTHENTICATION : ERenewalStatus.DONE;
}

/** Computes the session's next state and the effects of an event. */
export function stepSession(state: SessionState, event: SessionEvent, now: number): Step {
  switch (event.type) {
    case 'tokenRead':
      return state.isTokenKnown ? withoutEffects(state) : takeStoredToken(state, event, now);
    case 'startTimedOut':
      return openApp(state);
    case 'loggedIn':
      return replaceToken(state, event.token);
    case 'loggedOut':
      return replaceToken(state, null);
    case 'requestAccepted':
      return event.token === state.token
        ? withoutEffects({
            ...state,
            tokenStatus: addAcceptedRequest(state.tokenStatus, event, now),
          })
        : withoutEffects(state);
    case 'requestRefused':
      return refuse(state, event, now);
    case 'renewalDue':
      return state.renewal?.attempt === event.attempt
        ? resumeRenewal(state, state.renewal)
        : withoutEffects(state);
    case 'renewalEnded':
      return endRenewal(state, event, now);
    case 'tokenChecked':
      return endCheck(state, event);
  }
}

const log = (
  reason: Renewal['reason'],
  message: string,
  extra?: Record<string, unknown>,
): SessionEffect => ({ type: 'log', reason, message, extra });

type EventOf<Type extends SessionEvent['type']> = Extract<SessionEvent, { type: Type }>;

/** Also drops a running renewal, because it belongs to the earlier session. Its result is ignored. */
const replaceToken = (state: SessionState, token: string | null): Step => ({
  state: { ...state, token, isTokenKnown: true, tokenStatus: unknownTokenStatus, renewal: null },
  effects: [{ type: 'storeToken', token }],
});

const openApp = (state: SessionState): Step => {
  const renewal = state.renewal && { ...state.renewal, blocksFirstScreen: false };
  return startStatus(state) === ERenewalStatus.DONE
    ? withoutEffects(state)
    : { state: { ...state, hasStarted: true, renewal }, effects: [] };
};

type Reason = Omit<Renewal, 'attempt'>;

/** Starts a new attempt. Results of earlier attempts are ignored from now on. */
function attempt(
  state: SessionState,
  type: 'renew' | 'renewLater' | 'checkToken',
  reason: Reason,
  ...logs: SessionEffect[]
): Step {
  const renewal = { ...reason, attempt: state.attempts + 1 };
  return {
    state: { ...state, renewal, attempts: renewal.attempt },
    effects: [...logs, { type, ...renewal }],
  };
}

/** It isn't certain that the session is over, so the customer stays logged in until the next attempt. */
const renewLater = (state: SessionState, reason: Reason): Step =>
  attempt(state, 'renewLater', { ...reason, blocksFirstScreen: false });

function takeStoredToken(state: SessionState, event: EventOf<'tokenRead'>, now: number): Step {
  const isLate = state.hasStarted;
  const known = { ...state, hasStarted: true, isTokenKnown: true, token: event.token || null };
  const { state: next, effects } = checkStoredToken(known, event, isLate, now);
  // If the store was slow, the first requests had no token. `announceRenewal` repeats those that failed.
  const isMissed = isLate && next.token !== null && !next.renewal?.isTokenExpired;
  return { state: next, effects: isMissed ? [...effects, { type: 'announceRenewal' }] : effects };
}

function checkStoredToken(
  state: SessionState,
  { mayHaveCredentials }: EventOf<'tokenRead'>,
  isLate: boolean,
  now: number,
): Step {
  if (!state.token) return withoutEffects(state);
  const expiry = tokenExpiry(state.token);
  if (expiry === 'unreadable') {
    const message = 'Session renewal at app start failed: error decoding the token';
    return { state, effects: [log('start', message)] };
  }
  // Without credentials, the app keeps the token until the server refuses the token.
  if (expiry === null || expiry - now >= RENEWAL_MARGIN || !mayHaveCredentials) {
    return withoutEffects(state);
  }
  const isTokenExpired = expiry < now;
  return attempt(
    state,
    'renew',
    {
      reason: 'start',
      isTokenExpired,
      blocksFirstScreen: isTokenExpired && !isLate,
      refusedRequestSentAt: 0,
    },
    log('start', 'Session renewal at app start initiated', { isTokenExpired }),
  );
}

function refuse(state: SessionState, event: EventOf<'requestRefused'>, now: number): Step {
  const { token, request, sentAt } = event;
  const { refused, refusedWithPreviousToken } = state.tokenStatus;
  const know = (tokenStatus: Partial<TokenStatus>): SessionState => ({
    ...state,
    tokenStatus: { ...state.tokenStatus, ...tokenStatus },
  });
  if (!state.isTokenKnown || refused.includes(request)) return withoutEffects(state);
  if (token !== state.token)
    return withoutEffects(
      know({ refusedWithPreviousToken: [...refusedWithPreviousToken, request] }),
    );

  const next = know({ refused: [...refused, request] });
  if (state.renewal) return withoutEffects(next);
  const reason: Reason = {
    reason: 'refusal',
    isTokenExpired: true,
    blocksFirstScreen: false,
    refusedRequestSentAt: sentAt,
  };
  if (isJustRenewed(state.tokenStatus, now)) {
    return isRefusalUnrelatedToToken(next.tokenStatus)
      ? withoutEffects(next)
      : renewLater(next, reason);
  }
  return attempt(
    know({ refused: [request], refusedWithPreviousToken: [] }),
    'renew',
    reason,
    log('refusal', 'Session not found, trying to reauthenticate'),
  );
}

function resumeRenewal(state: SessionState, renewal: Renewal): Step {
  const ended: SessionState = { ...state, renewal: null };
  if (renewal.isHopeless) return checkToken(ended, renewal);
  return renewal.reason === 'refusal' && isRefusalUnrelatedToToken(state.tokenStatus)
    ? withoutEffects(ended)
    : attempt(state, 'renew', renewal);
}

/** The server still accepts the token, so it has refused the request for another reason. */
const keepSession = (state: SessionState): Step => ({
  state: { ...state, renewal: null },
  effects: [{ type: 'removeCredentials' }],
});

/** Called if a silent login isn't possible. Checks whether the server still accepts the token. */
const checkToken = (state: SessionState, reason: Reason, ...why: SessionEffect[]): Step =>
  isAnsweredSince(state.tokenStatus, reason.refusedRequestSentAt)
    ? keepSession(state)
    : attempt(state, 'checkToken', { ...reason, isHopeless: true }, ...why);

function endCheck(state: SessionState, event: EventOf<'tokenChecked'>): Step {
  const { renewal } = state;
  if (renewal?.attempt !== event.attempt) return withoutEffects(state);
  if (isAnsweredSince(state.tokenStatus, renewal.refusedRequestSentAt)) return keepSession(state);
  if (!event.isRefused) return renewLater(state, renewal);
  return {
    state: { ...state, renewal: null },
    effects: [
      log('refusal', 'Session has expired'),
      { type: 'announceExpiry', token: state.token },
    ],
  };
}

function endRenewal(state: SessionState, event: EventOf<'renewalEnded'>, now: number): Step {
  const { renewal } = state;
  if (renewal?.attempt !== event.attempt) return withoutEffects(state);
  const ended: SessionState = { ...state, renewal: null };
  if (event.isStoredTokenReplaced)
    return withoutEffects({ ...ended, tokenStatus: unknownTokenStatus });
  switch (event.outcome.kind) {
    case 'renewed':
      return takeNewToken(ended, event.outcome.token, renewal, now);
    case 'unanswered':
      return renewLater(ended, renewal);
    case 'refused':
      if (renewal.blocksFirstScreen) return clearCustomer(ended);
      // The token is still valid. The customer stays logged in until the server refuses it.
      if (!renewal.isTokenExpired)
        return { state: ended, effects: [{ type: 'removeCredentials' }] };
      return checkToken(ended, renewal, log('refusal', 'Failed to login again'));
    case 'noCredentials':
      return renewal.reason === 'start'
        ? withoutEffects(ended)
        : checkToken(
            ended,
            renewal,
            log('refusal', 'Failed to retrieve credentials from local storage'),
          );
  }
}

/** Logs the customer out without a message, because there is no screen yet that could show one. */
const clearCustomer = (state: SessionState): Step => ({
  state: { ...state, token: null, tokenStatus: unknownTokenStatus },
  effects: [{ type: 'storeToken', token: null }, { type: 'clearCustomer' }],
});

function takeNewToken(state: SessionState, token: string, renewal: Renewal, now: number): Step {
  const { reason, isTokenExpired, blocksFirstScreen } = renewal;
  return {
    state: {
      ...state,
      token,
      tokenStatus: renewedTokenStatus(state.tokenStatus, renewal.refusedRequestSentAt, now),
    },
    effects: [
      { type: 'storeToken', token },
      reason === 'start'
        ? log(reason, 'Session renewal at app start successful', { isTokenExpired })
        : log(reason, 'Successfully logged again'),
      ...(reason === 'start' ? [{ type: 'refreshHomePage', token } as const] : []),
      // Requests that were refused with the old token are sent again.
      ...(isTokenExpired && !blocksFirstScreen ? [{ type: 'announceRenewal' } as const] : []),
    ],
  };
}
