import { CombinedGraphQLErrors } from '@apollo/client';

import { createNetworkError } from '../data/errors/networkError';
import { clock } from '../platform/clock';
import { sendChange } from './sendChange';
import { session } from './session';

const lostConnection = createNetworkError('gone');
const answered = (message: string, errorType?: string) =>
  new CombinedGraphQLErrors({ errors: [{ message, errorType } as { message: string }] });
const refusal = answered('Too many', 'CartFull');

type Outcome = { isDone: boolean; answer?: Error | null };

/** A bag on the server. The test chooses how each mutation ends. */
function openBag() {
  let pieces = 0;
  let shown = 0;
  const sent: string[] = [];
  const bag = {
    sent,
    isReachable: true,
    show: () => (shown = pieces),
    add({ isDone, answer }: Outcome) {
      const before = shown;
      return sendChange({
        name: 'add a coat',
        send: async () => {
          sent.push('change');
          if (isDone) pieces += 1;
          if (answer instanceof Error) throw answer;
          return answer === null ? null : `${pieces} there`;
        },
        lookUp: async () => {
          sent.push('question');
          if (!bag.isReachable) throw lostConnection;
          return pieces > before ? `${pieces} found` : undefined;
        },
      });
    },
  };
  return bag;
}

test.each<[string, Outcome, unknown, string[]]>([
  ['done', { isDone: true }, '1 there', ['change']],
  ['refused', { isDone: false, answer: refusal }, refusal, ['change']],
  [
    'done, but its answer was lost',
    { isDone: true, answer: lostConnection },
    '1 found',
    ['change', 'question'],
  ],
  [
    'done by a server that then failed',
    { isDone: true, answer: answered('Timed out', 'Lambda:Unhandled') },
    '1 found',
    ['change', 'question'],
  ],
  ['done without an answer', { isDone: true, answer: null }, '1 found', ['change', 'question']],
  [
    'lost before it reached the server',
    { isDone: false, answer: lostConnection },
    lostConnection,
    ['change', 'question'],
  ],
])('a mutation that was %s', async (_, outcome, end, sent) => {
  const bag = openBag();
  expect(await bag.add(outcome).catch((failure: unknown) => failure)).toBe(end);
  expect(bag.sent).toEqual(sent);
});

test("if `lookUp` fails, the mutation isn't sent again before `lookUp` has succeeded", async () => {
  const bag = openBag();
  bag.isReachable = false;
  await expect(bag.add({ isDone: true, answer: lostConnection })).rejects.toBe(lostConnection);
  await expect(bag.add({ isDone: true })).rejects.toBe(lostConnection);
  expect(bag.sent).toEqual(['change', 'question', 'question']);

  // The screen now shows the new item, but `lookUp` must still use the bag from before the first attempt.
  bag.isReachable = true;
  bag.show();
  expect(await bag.add({ isDone: true })).toBe('1 found');
  expect(await bag.add({ isDone: true })).toBe('2 there');
});

const isOver = answered('Session not found', 'Unauthorized');

/** A mutation that succeeds only with the token "new". `tokens` lists the token of each attempt. */
function openSession() {
  const tokens: (string | null)[] = [];
  const send = () => {
    const token = session.currentToken();
    tokens.push(token);
    if (token === 'new') return Promise.resolve('answer');
    session.requestRefused({ request: 'AddToBag', token, sentAt: clock.now() });
    return Promise.reject(isOver);
  };
  return { tokens, send };
}

test('a mutation that was refused because of an expired session is sent again with the new token', async () => {
  const { tokens, send } = openSession();
  await expect(sendChange({ send })).rejects.toBe(isOver);

  session.login('old');
  const change = sendChange({ send });
  await Promise.resolve();
  session.login('new');
  expect(await change).toBe('answer');
  expect(tokens).toEqual([null, 'old', 'new']);
});

test("a mutation of a customer who has logged out isn't sent again for the next customer", async () => {
  const { tokens, send } = openSession();
  session.login('of the last customer');
  const change = sendChange({ send });
  session.logout();
  session.login('new');
  await expect(change).rejects.toBe(isOver);
  expect(tokens).toEqual(['of the last customer']);
});
