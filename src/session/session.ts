import { QuentaModule } from '../config/quentaModule';
import { clock } from '../platform/clock';
import { nativeEvents } from '../platform/nativeEvents';
import { resetRecentSearch } from '../state/recentSearches';
import { ELocalStorageKey } from '../state/storageKeys';
import { loadStoredKey, persistStoredKey } from '../state/storedState';
import { errorToText } from '../telemetry/errorText';
import { ELogsPhase } from '../telemetry/logNames';
import { logDDInfo } from '../telemetry/logs';
import type { UserCredentials } from './credentials';
import { ENativeEvent } from './nativeEventNames';
import { RenewSession } from './renewSession';
import {
  initialSessionState,
  renewalStatus,
  stepSession,
  type RenewalOutcome,
  type SessionEffect,
  type SessionEvent,
  type SessionLoss,
} from './sessionMachine';

/** What the start-up renewal needs of the views around it. */
type StartServices = {
  /** The login on the commerce client. */
  login: (credentials: UserCredentials) => Promise<RenewalOutcome>;
  clearCartToken: () => void;
};

const noCredentials: RenewalOutcome = { kind: 'noCredentials' };

/** A connection can be dead without failing. The app then opens as it does without one. */
const START_PATIENCE = 10_000;

const inTime = (answer: Promise<RenewalOutcome>) =>
  new Promise<RenewalOutcome>((resolve) => {
    const error = new Error('No answer in time');
    const timer = setTimeout(() => resolve({ kind: 'unanswered', error }), START_PATIENCE);
    void answer.then(resolve).then(() => clearTimeout(timer));
  });

/** The one owner of the session token: whoever needs, gets or loses it goes through here. */
function createSession() {
  let state = initialSessionState;
  let services: StartServices | undefined;
  const listeners = new Set<() => void>();

  function dispatch(event: SessionEvent) {
    const { state: next, effects } = stepSession(state, event);
    if (next === state && effects.length === 0) return;
    state = next;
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
        clearCustomer();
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
    const storedToken = await loadStoredKey(ELocalStorageKey.CUSTOMER_TOKEN);
    const credentials = await loadStoredKey(ELocalStorageKey.USER_CREDENTIALS);
    const login = reason === 'start' && services ? services.login : RenewSession.renewSession;
    const answer = credentials ? login(credentials) : Promise.resolve(noCredentials);
    const outcome = await (isTokenExpired ? inTime(answer) : answer);
    if (reason === 'start' && 'error' in outcome && outcome.error) {
      logDDInfo('Session renewal at app start failed', {
        phase: ELogsPhase.SESSION_RENEWAL,
        extra: { isTokenExpired, error: errorToText(outcome.error) },
      });
    }
    const isStoredTokenReplaced =
      (await loadStoredKey(ELocalStorageKey.CUSTOMER_TOKEN)) !== storedToken;
    dispatch({ type: 'renewalEnded', attempt, outcome, isStoredTokenReplaced });
  }

  /** Only before the first screen: later on the customer state holds copies of these values. */
  function clearCustomer() {
    void persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 0);
    void persistStoredKey(ELocalStorageKey.CUSTOMER_EMAIL, '');
    void persistStoredKey(ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS, []);
    void persistStoredKey(ELocalStorageKey.USER_CREDENTIALS, null);
    services?.clearCartToken();
    resetRecentSearch();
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
    async start(startServices: StartServices) {
      if (services) return;
      services = startServices;
      const [token, credentials] = await Promise.all([
        loadStoredKey(ELocalStorageKey.CUSTOMER_TOKEN),
        loadStoredKey(ELocalStorageKey.USER_CREDENTIALS),
      ]);
      dispatch({ type: 'started', token, hasCredentials: credentials !== null, now: clock.now() });
    },

    /** After a login or a registration. */
    login: (token: string) => dispatch({ type: 'loggedIn', token }),

    /** Forgets the token on this device and gives it back, so that the server can be told. */
    logout(): string | null {
      const { token } = state;
      dispatch({ type: 'loggedOut' });
      return token;
    },

    /** The server has answered a request that carried this token. */
    requestAccepted: (token: string | null) => dispatch({ type: 'requestAccepted', token }),

    requestRefused: (token: string | null, message: SessionLoss) =>
      dispatch({ type: 'requestRefused', token, message }),

    renewalStatus: () => renewalStatus(state),

    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}

const phases = { start: ELogsPhase.SESSION_RENEWAL, refusal: ELogsPhase.SILENT_LOGIN };

export const session = createSession();
