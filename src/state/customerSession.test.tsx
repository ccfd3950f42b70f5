import { createSessionToken } from '../../local/commerce/sessionToken';
import { openTestShop } from '../../local/testShop';
import { settings } from '../base/settings/settings';

const mina = { email: 'mina@korvel.example', password: 'Mina-2026' };
const customerId = 1001;

const shop = openTestShop();
let close = () => {};

afterEach(() => close());

async function startApp(daysLeft: number, credentials: typeof mina | null = mina) {
  const lifetime = 30;
  const loggedInAt = Date.now() + (daysLeft - lifetime) * 24 * 60 * 60 * 1000;
  const { token } = createSessionToken(customerId, mina.email, loggedInAt);
  jest.resetModules();
  const { startTestApp } = jest.requireActual<typeof import('./testApp')>('./testApp');
  const app = await startTestApp(settings.appSyncApiUrl, { token, customerId, credentials });
  close = app.close;
  return { ...app, token };
}

const logins = async () => (await shop.requests('login')).length;
/** Ends all existing sessions by moving the server's clock. New sessions are valid. */
const endSessions = (days = 60) => shop.setClock(Date.now() + days * 24 * 60 * 60 * 1000);

const wrongCredentials = { ...mina, password: 'forgotten' };
const loggedIn = { customerId, isLoggedIn: true, cartToken: 'full-bag' };
const loggedOut = { isLoggedIn: false, cartToken: '' };

describe('a stored token', () => {
  test('that expires in two days is renewed while the customer can already use the app', async () => {
    await shop.answerNext({ operation: 'login', held: 'request' });
    const { waitFor, state, storedToken, token, homePageTokens } = await startApp(2);
    await waitFor(() => expect(state()).toMatchObject(loggedIn));
    await waitFor(async () => expect(await logins()).toBe(1));
    expect(await storedToken()).toBe(token);

    await shop.release();
    await waitFor(async () => expect(await storedToken()).not.toBe(token));
    expect(homePageTokens()).toContain(await storedToken());
    expect(state()).toMatchObject(loggedIn);
    expect(await logins()).toBe(1);
  });

  test('that has expired is renewed before the first screen', async () => {
    const { waitFor, state, storedToken, token } = await startApp(-1);
    await waitFor(() => expect(state()).toMatchObject(loggedIn));
    expect(await storedToken()).not.toBe(token);
    expect(await logins()).toBe(1);
  });

  test('that cannot be renewed is deleted, and the customer becomes a guest with an empty bag', async () => {
    const { waitFor, state, storedToken, storedCredentials } = await startApp(-1, wrongCredentials);
    await waitFor(() => expect(state()).toMatchObject({ ...loggedOut, customerId: 0, email: '' }));
    await waitFor(() => expect(state().recentSearchesHydrated).toBe(true));
    expect(state()).toMatchObject({ customerPrivateSaleTags: [], recentSearches: [] });
    expect([await storedToken(), await storedCredentials()]).toEqual([null, null]);
  });

  test('is kept if the app starts offline, and is renewed when the connection returns', async () => {
    await shop.answerNext({ operation: 'login', noAnswer: true });
    const { waitFor, state, storedToken, token } = await startApp(-1);
    await waitFor(() => expect(state()).toMatchObject(loggedIn));
    // Until the renewal, requests for the customer's data still carry the old token.
    await waitFor(async () => expect(await storedToken()).not.toBe(token));
    expect(state()).toMatchObject(loggedIn);
    expect(await logins()).toBe(2);
  });
});

describe('a session that the server has ended', () => {
  async function loseSession(credentials?: typeof mina | null) {
    const app = await startApp(20, credentials);
    await app.waitFor(() => expect(app.state()?.listAddress).toBeDefined());
    await endSessions();
    return app;
  }

  /** Sends a request that the local shop holds back until `shop.release()`. */
  async function holdBack<Answer>(ask: () => Answer) {
    const asked = async () => (await shop.requests('getCustomer')).length;
    const before = await asked();
    await shop.answerNext({ operation: 'getCustomer', held: 'request' });
    const answer = ask();
    // Waits until the request has arrived. Otherwise, a later request could overtake it.
    while ((await asked()) === before) await new Promise(setImmediate);
    return { answer };
  }

  test('is renewed by a single login, even if several requests were refused', async () => {
    const { waitFor, state, ask, renewals } = await loseSession();
    const late = await holdBack(ask);
    await Promise.allSettled([ask(), ask(), ask()]);
    await waitFor(() => expect(renewals()).toHaveLength(1));

    await shop.release();
    await expect(late.answer).rejects.toThrow('Session not found');
    await expect(ask()).resolves.toMatchObject({ data: { getCustomer: { email: mina.email } } });
    expect(state()).toMatchObject(loggedIn);
    expect(await logins()).toBe(1);
  });

  test('is renewed without an error on the screen', async () => {
    const { waitFor, show, ask, renewals } = await loseSession();
    const customer = { data: { getCustomer: { email: mina.email } } };
    const late = await holdBack(show);
    await expect(ask()).rejects.toThrow('Session not found');
    await waitFor(() => expect(renewals()).toHaveLength(1));
    await shop.release();
    await expect(late.answer).resolves.toMatchObject(customer);

    await endSessions(120);
    await expect(show()).resolves.toMatchObject(customer);
    expect(await logins()).toBe(2);
  });

  test('is not renewed if the customer logs out meanwhile', async () => {
    const { waitFor, state, ask, storedToken, renewals } = await loseSession();
    await shop.answerNext({ operation: 'login', held: 'request' });
    await expect(ask()).rejects.toThrow('Session not found');
    await waitFor(async () => expect(await logins()).toBe(1));
    await state().handleLogout();
    await shop.release();

    await new Promise((resolve) => setTimeout(resolve, 500));
    expect(await storedToken()).toBeNull();
    expect(renewals()).toEqual([]);
    expect(state()).toMatchObject(loggedOut);
  });

  test('is renewed by a later login if the first ones fail without refusing the credentials', async () => {
    const { waitFor, state, ask, storedCredentials, renewals } = await loseSession();
    await shop.answerNext(
      { operation: 'login', refusal: { message: 'Timed out', errorType: 'Lambda:Unhandled' } },
      { operation: 'login', data: { doLogin: null } },
    );
    await expect(ask()).rejects.toThrow('Session not found');
    await waitFor(() => expect(renewals()).toHaveLength(1));
    expect(await logins()).toBe(3);
    expect(state()).toMatchObject(loggedIn);
    expect(await storedCredentials()).toEqual(mina);
  });

  test('ends with a logout if the password has changed', async () => {
    const { waitFor, state, ask, storedToken } = await loseSession(wrongCredentials);
    await expect(ask()).rejects.toThrow('Session not found');
    await waitFor(() => expect(state()).toMatchObject(loggedOut));
    expect(await storedToken()).toBeNull();
    expect(state().notifications).toMatchObject({ global: [{ variant: 'error' }] });
  });
});

describe('without stored credentials', () => {
  async function refuseOne() {
    const app = await startApp(20, null);
    await app.waitFor(() => expect(app.state()?.listAddress).toBeDefined());
    await shop.answerNext({
      operation: 'getCustomer',
      refusal: { message: 'Forbidden request' },
      times: 0,
    });
    return app;
  }
  const questions = async () => (await shop.requests('GetSavedCards')).length;

  test('the customer stays logged in if the server refuses only one kind of request', async () => {
    const { waitFor, state, ask, storedToken, token } = await refuseOne();
    await expect(ask()).rejects.toThrow('Forbidden request');
    await waitFor(async () => expect(await questions()).toBe(1));
    await expect(ask()).rejects.toThrow('Forbidden request');
    await new Promise((resolve) => setTimeout(resolve, 1500));
    expect(state()).toMatchObject({ ...loggedIn, notifications: {} });
    expect(await storedToken()).toBe(token);
    expect(await questions()).toBe(1);
  });

  test('the customer stays logged in if the connection is lost while the app checks the token', async () => {
    const { waitFor, state, ask } = await refuseOne();
    await shop.answerNext({ operation: 'GetSavedCards', noAnswer: true, times: 2 });
    await expect(ask()).rejects.toThrow('Forbidden request');
    await waitFor(async () => expect(await questions()).toBe(3));
    expect(state()).toMatchObject(loggedIn);
  });

  test('the customer is logged out soon after the server has ended the session', async () => {
    const { waitFor, state, ask } = await startApp(20, null);
    await waitFor(() => expect(state()?.listAddress).toBeDefined());
    await shop.endSessions();
    await expect(ask()).rejects.toThrow('Session not found');
    await waitFor(() => expect(state()).toMatchObject(loggedOut), { timeout: 2000 });
    expect(state().notifications).toMatchObject({ global: [{ variant: 'error' }] });
  });
});
