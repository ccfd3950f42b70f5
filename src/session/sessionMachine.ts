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

/** A token with less time left than this is renewed when the app starts. */
export const RENEWAL_MARGIN = 5 * 24 * 60 * 60 * 1000;

type Renewal = {
  attempt: number;
  reason: 'start' | 'refusal';
  isTokenExpired: boolean;
  /** The first screen waits for it. */
  blocksFirstScreen: boolean;
  /** What is answered from then on shows that the token holds all the same. */
  doubtedSince: number;
  /** There will be no login. The session is over then, unless the shop still takes the token. */
  isHopeless?: boolean;
};

/** How far the decision about the stored session has come at start. */
export enum ERenewalStatus {
  /** The app is shown. */
  DONE,
  /** The stored values are being read and judged. */
  EVALUATING,
  /** The token has expired and the login is under way. */
  WAITING_AUTHENTICATION,
}

type SessionState = {
  hasStarted: boolean;
  /** False while the store can't say whether there is a session. */
  isTokenKnown: boolean;
  /** What requests carry; null for a guest. */
  token: string | null;
  tokenStatus: TokenStatus;
  /** Under way, or waiting for its next try. */
  renewal: Renewal | null;
  attempts: number;
};

/** How a login with the saved credentials ended. */
export type RenewalOutcome = LoginOutcome | { kind: 'noCredentials' };

/** The name of what was asked, and the token that it carried. */
export type AnsweredRequest = { request: string; token: string | null };

export type SessionEvent =
  /** The store has answered, at start or late. */
  | { type: 'tokenRead'; token: string | null; mayHaveCredentials: boolean }
  /** The store, or the login at start, has kept the first screen waiting for long enough. */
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
      /** The stored token is no longer the one that the attempt began with. */
      isStoredTokenReplaced: boolean;
    }
  /** Refused means that the shop was asked for something of the customer's own, and refused it all. */
  | { type: 'tokenChecked'; attempt: number; isRefused: boolean };

export type SessionEffect =
  | { type: 'storeToken'; token: string | null }
  /** Log in with the saved credentials and report the outcome of this attempt. */
  | ({ type: 'renew' } & Renewal)
  /** Report after a pause that this attempt is due. */
  | ({ type: 'renewLater' } & Renewal)
  /** Ask the shop for something that only the customer may, and report what it thinks of the token. */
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

/** What the session becomes after an event, and what has to be done about it. */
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

/** A renewal under way belongs to the session before; without it, its answer is dropped. */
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

/** The answer to an earlier attempt is dropped. */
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

/** Nobody has said that the credentials are wrong: token, credentials and bag stay. */
const renewLater = (state: SessionState, reason: Reason): Step =>
  attempt(state, 'renewLater', { ...reason, blocksFirstScreen: false });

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
  if (!state.token) return withoutEffects(state);
  const expiry = tokenExpiry(state.token);
  if (expiry === 'unreadable') {
    const message = 'Session renewal at app start failed: error decoding the token';
    return { state, effects: [log('start', message)] };
  }
  // Without credentials the server decides: a phone's clock may be wrong.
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
      doubtedSince: 0,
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
  // One login answers for all requests that the same token lost, however late they come back.
  if (state.renewal) return withoutEffects(next);
  const reason: Reason = {
    reason: 'refusal',
    isTokenExpired: true,
    blocksFirstScreen: false,
    doubtedSince: sentAt,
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

/** The shop still takes the token, so the refusal was about that one request. */
const keepSession = (state: SessionState): Step => ({
  state: { ...state, renewal: null },
  effects: [{ type: 'removeCredentials' }],
});

/** Without a login the session is over, unless the shop still takes the token: then it never was. */
const checkToken = (state: SessionState, reason: Reason, ...why: SessionEffect[]): Step =>
  isAnsweredSince(state.tokenStatus, reason.doubtedSince)
    ? keepSession(state)
    : attempt(state, 'checkToken', { ...reason, isHopeless: true }, ...why);

function endCheck(state: SessionState, event: EventOf<'tokenChecked'>): Step {
  const { renewal } = state;
  if (renewal?.attempt !== event.attempt) return withoutEffects(state);
  if (isAnsweredSince(state.tokenStatus, renewal.doubtedSince)) return keepSession(state);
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
      // The token still holds; only the next loss of the session will end it.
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

/** Before the first screen no message can be shown. */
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
      tokenStatus: renewedTokenStatus(state.tokenStatus, renewal.doubtedSince, now),
    },
    effects: [
      { type: 'storeToken', token },
      reason === 'start'
        ? log(reason, 'Session renewal at app start successful', { isTokenExpired })
        : log(reason, 'Successfully logged again'),
      ...(reason === 'start' ? [{ type: 'refreshHomePage', token } as const] : []),
      // What the old token was refused is asked for anew.
      ...(isTokenExpired && !blocksFirstScreen ? [{ type: 'announceRenewal' } as const] : []),
    ],
  };
}
