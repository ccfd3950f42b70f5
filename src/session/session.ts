import { createBackoff } from '../base/backoff';
import { logFailure } from '../base/logs/logFailure';
import { ELogsPhase } from '../base/logs/logNames';
import { logDDInfo } from '../base/logs/logs';
import { createMachine } from '../base/machine';
import { ENativeEvent } from '../base/nativeEventNames';
import { QuentaModule } from '../base/quenta/quentaModule';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import {
  loadStoredKey,
  persistStoredKey,
  readStoredKey,
  readStoredKeyWithTimeout,
} from '../base/storage/storedState';
import { withStoreTimeout } from '../base/storage/storedTexts';
import { clock } from '../platform/clock';
import { ignoreErrors } from '../platform/ignoreErrors';
import { nativeEvents } from '../platform/nativeEvents';
import { forgetCustomer } from '../state/forgetCustomer';
import { doesServerRefuseToken } from './doesServerRefuseToken';
import { RenewSession } from './renewSession';
import {
  ERenewalStatus,
  initialSessionState,
  startStatus,
  stepSession,
  type AnsweredRequest,
  type SessionEffect,
  type SessionEvent,
} from './sessionMachine';
import { isJustRenewed } from './tokenStatus';

/** A dead connection may never report an error. After this time, the app opens as if it were offline. */
const START_TIMEOUT = 10_000;

/** If a silent login takes longer, the waiting request fails. */
const LOGIN_TIMEOUT = 5000;

/** All code that needs or changes the session's token uses this object. */
function createSession() {
  let hasBegun = false;
  /** Tokens of logged-out customers. Their requests aren't repeated with the next customer's token. */
  const endedTokens = new Set<string | null>();
  const backoff = createBackoff();
  const { state, dispatch, subscribe, until } = createMachine(
    initialSessionState,
    (before, event: SessionEvent) => stepSession(before, event, clock.now()),
    run,
  );
  subscribe(() => {
    // The backoff isn't reset right after a renewal, because the server may refuse the new token, too.
    if (!state().renewal && !isJustRenewed(state().tokenStatus, clock.now())) backoff.reset();
  });

  function run(effect: SessionEffect): void {
    switch (effect.type) {
      case 'storeToken':
        void persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, effect.token);
        break;
      case 'renew':
        void renew(effect);
        break;
      case 'renewLater':
        backoff.retry(() => dispatch({ type: 'renewalDue', attempt: effect.attempt }));
        break;
      case 'checkToken':
        void doesServerRefuseToken().then((isRefused) =>
          dispatch({ type: 'tokenChecked', attempt: effect.attempt, isRefused }),
        );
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
        // The native shell must forget the customer first. Otherwise, it would build the home page for that
        // customer again.
        void ignoreErrors(() => QuentaModule.updateIdentity()).then(() =>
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
    const tokenBefore = await readStoredKeyWithTimeout(ELocalStorageKey.CUSTOMER_TOKEN);
    const outcome = await RenewSession.renewSession();
    if (reason === 'start' && 'error' in outcome) {
      logFailure('Session renewal at app start failed', outcome.error, {
        level: 'info',
        phase: ELogsPhase.SESSION_RENEWAL,
        extra: { isTokenExpired },
      });
    }
    const storedToken = await readStoredKeyWithTimeout(ELocalStorageKey.CUSTOMER_TOKEN);
    const isStoredTokenReplaced =
      storedToken !== undefined && tokenBefore !== undefined && storedToken !== tokenBefore;
    dispatch({ type: 'renewalEnded', attempt, outcome, isStoredTokenReplaced });
  }

  return {
    /** Null for a guest. */
    currentToken: () => state().token,

    /**
     * The token to send with a request. Until the session has been read, it comes straight from the store.
     */
    async getRequestToken(): Promise<string | null> {
      if (state().hasStarted) return state().token;
      return (await loadStoredKey(ELocalStorageKey.CUSTOMER_TOKEN)) || null;
    },

    /** Reads the stored session, and renews it if needed. Later calls do nothing. */
    async start() {
      if (hasBegun) return;
      hasBegun = true;
      const credentials = readStoredKeyWithTimeout(ELocalStorageKey.USER_CREDENTIALS);
      const reading = readStoredKey(ELocalStorageKey.CUSTOMER_TOKEN);
      if ((await withStoreTimeout(reading)) === undefined) dispatch({ type: 'startTimedOut' });
      const token = await reading;
      const mayHaveCredentials = (await credentials) !== null;
      dispatch({ type: 'tokenRead', token, mayHaveCredentials });
      await until(
        () => startStatus(state()) !== ERenewalStatus.WAITING_AUTHENTICATION,
        START_TIMEOUT,
      );
      dispatch({ type: 'startTimedOut' });
    },

    /** Call this after a login or a registration. */
    login: (token: string) => dispatch({ type: 'loggedIn', token }),

    /**
     * Removes the token from this device, and returns it so that the caller can end the session on the
     * server.
     */
    logout(): string | null {
      const { token } = state();
      if (token) endedTokens.add(token);
      dispatch({ type: 'loggedOut' });
      return token;
    },

    /** These two report whether the server has accepted the token of a request. */
    requestAccepted: (request: AnsweredRequest & { requiresLogin: boolean }) =>
      dispatch({ type: 'requestAccepted', ...request }),
    requestRefused: (request: AnsweredRequest & { sentAt: number }) =>
      dispatch({ type: 'requestRefused', ...request }),

    /** Waits for a running silent login. Returns whether there is a new token instead of the refused one. */
    async waitForNewToken(token: string | null): Promise<boolean> {
      await until(() => state().token !== token || !state().renewal, LOGIN_TIMEOUT);
      return state().token !== null && state().token !== token && !endedTokens.has(token);
    },

    startStatus: () => startStatus(state()),
    subscribe,
  };
}

const phases = { start: ELogsPhase.SESSION_RENEWAL, refusal: ELogsPhase.SILENT_LOGIN };

export const session = createSession();
