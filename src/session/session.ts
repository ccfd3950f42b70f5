import { createGrowingWaits } from '../base/growingWaits';
import { logFailure } from '../base/logs/logFailure';
import { ELogsPhase } from '../base/logs/logNames';
import { logDDInfo } from '../base/logs/logs';
import { ENativeEvent } from '../base/nativeEventNames';
import { QuentaModule } from '../base/quenta/quentaModule';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import {
  loadStoredKey,
  persistStoredKey,
  readStoredKey,
  readStoredKeyInTime,
} from '../base/storage/storedState';
import { inStoreTime } from '../base/storage/storedTexts';
import { clock } from '../platform/clock';
import { nativeEvents } from '../platform/nativeEvents';
import { quietly } from '../platform/quietly';
import { forgetCustomer } from '../state/forgetCustomer';
import { ERenewalStatus } from './renewalStatus';
import { RenewSession } from './renewSession';
import {
  initialSessionState,
  renewalStatus,
  stepSession,
  type AnsweredRequest,
  type RenewalOutcome,
  type SessionEffect,
  type SessionEvent,
} from './sessionMachine';
import { isJustRenewed } from './tokenStanding';

/** A connection can be dead without failing. The app then opens as it does without one. */
const START_PATIENCE = 10_000;

/** A silent login takes no longer, or the customer is better told. */
const LOGIN_PATIENCE = 5000;

/** Logs in again with what the customer typed last time. */
async function loginAgain(): Promise<RenewalOutcome> {
  const credentials = await readStoredKeyInTime(ELocalStorageKey.USER_CREDENTIALS);
  if (credentials) return RenewSession.renewSession(credentials);
  return credentials === null
    ? { kind: 'noCredentials' }
    : { kind: 'unanswered', error: new Error('The credentials could not be read') };
}

/** The one owner of the session token: whoever needs, gets or loses it goes through here. */
function createSession() {
  let state = initialSessionState;
  let hasBegun = false;
  const waits = createGrowingWaits();
  const listeners = new Set<() => void>();

  function subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  }

  function dispatch(event: SessionEvent) {
    const now = clock.now();
    const { state: next, effects } = stepSession(state, event, now);
    if (next === state && effects.length === 0) return;
    state = next;
    // A renewed token that is soon refused is one more failure.
    if (!state.renewal && !isJustRenewed(state.standing, now)) waits.stop();
    effects.forEach(run);
    listeners.forEach((listener) => listener());
  }

  function run(effect: SessionEffect) {
    switch (effect.type) {
      case 'storeToken':
        void persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, effect.token);
        break;
      case 'renew':
        void renew(effect);
        break;
      case 'renewLater':
        waits.again(() => dispatch({ type: 'renewalDue', attempt: effect.attempt }));
        break;
      case 'announceRenewal':
        nativeEvents.emit(ENativeEvent.SESSION_RENEW);
        break;
      case 'announceExpiry':
        nativeEvents.emit(ENativeEvent.SESSION_EXPIRED, effect.token ?? undefined);
        break;
      case 'refreshHomePage':
        QuentaModule.refreshHomePage(effect.token);
        break;
      case 'clearCustomer':
        forgetCustomer();
        // The shell still makes its page for whoever was here last.
        void quietly(() => QuentaModule.updateIdentity()).then(() =>
          QuentaModule.refreshHomePage(),
        );
        break;
      case 'removeCredentials':
        void persistStoredKey(ELocalStorageKey.USER_CREDENTIALS, null);
        break;
      case 'log':
        logDDInfo(effect.message, { phase: phases[effect.reason], extra: effect.extra });
        break;
    }
  }

  async function renew({
    attempt,
    reason,
    isTokenExpired,
  }: Extract<SessionEffect, { type: 'renew' }>) {
    const tokenBefore = await readStoredKeyInTime(ELocalStorageKey.CUSTOMER_TOKEN);
    const outcome = await loginAgain();
    if (reason === 'start' && 'error' in outcome) {
      logFailure('Session renewal at app start failed', outcome.error, {
        level: 'info',
        phase: ELogsPhase.SESSION_RENEWAL,
        extra: { isTokenExpired },
      });
    }
    const storedToken = await readStoredKeyInTime(ELocalStorageKey.CUSTOMER_TOKEN);
    const isStoredTokenReplaced =
      storedToken !== undefined && tokenBefore !== undefined && storedToken !== tokenBefore;
    dispatch({ type: 'renewalEnded', attempt, outcome, isStoredTokenReplaced });
  }

  return {
    /** The token in force, null for a guest. */
    currentToken: () => state.token,

    /** What a request carries. A request that goes out before the start reads the store itself. */
    async requestToken(): Promise<string | null> {
      if (state.hasStarted) return state.token;
      return (await loadStoredKey(ELocalStorageKey.CUSTOMER_TOKEN)) || null;
    },

    /** Reads and judges the stored session, once. */
    async start() {
      if (hasBegun) return;
      hasBegun = true;
      const credentials = readStoredKeyInTime(ELocalStorageKey.USER_CREDENTIALS);
      const reading = readStoredKey(ELocalStorageKey.CUSTOMER_TOKEN);
      if ((await inStoreTime(reading)) === undefined) dispatch({ type: 'patienceEnded' });
      const token = await reading;
      const mayHaveCredentials = (await credentials) !== null;
      dispatch({ type: 'tokenRead', token, mayHaveCredentials });
      if (renewalStatus(state) === ERenewalStatus.WAITING_AUTHENTICATION) {
        setTimeout(() => dispatch({ type: 'patienceEnded' }), START_PATIENCE);
      }
    },

    /** After a login or a registration. */
    login: (token: string) => dispatch({ type: 'loggedIn', token }),

    /** Forgets the token on this device and gives it back, so that the server can be told. */
    logout(): string | null {
      const { token } = state;
      dispatch({ type: 'loggedOut' });
      return token;
    },

    /** What the server thinks of the token that a request carried. */
    requestAccepted: (request: AnsweredRequest & { isCustomersOwn: boolean }) =>
      dispatch({ type: 'requestAccepted', ...request }),
    requestRefused: (request: AnsweredRequest & { sentAt: number }) =>
      dispatch({ type: 'requestRefused', ...request }),

    /** Whether another token has taken the place of a refused one. Waits for a login that is under way. */
    isReplaced: (token: string | null) =>
      new Promise<boolean>((resolve) => {
        const end = () => {
          unsubscribe();
          clearTimeout(timer);
          resolve(state.token !== null && state.token !== token);
        };
        const check = () => {
          if (state.token !== token || !state.renewal) end();
        };
        const unsubscribe = subscribe(check);
        const timer = setTimeout(end, LOGIN_PATIENCE);
        check();
      }),

    renewalStatus: () => renewalStatus(state),

    subscribe,
  };
}

const phases = { start: ELogsPhase.SESSION_RENEWAL, refusal: ELogsPhase.SILENT_LOGIN };

export const session = createSession();
