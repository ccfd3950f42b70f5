import { createNetworkError } from '../../data/errors/networkError';
import { switches } from '../../platform/switches.web';
import { notifyCustomerChange } from '../../state/initiator';
import { reachServer } from './reachServer';

const MINUTE = 60_000;

test('a server that can’t be reached is asked again, until the attempts are used up or the customer leaves', async () => {
  jest.useFakeTimers();
  const ask = jest.fn(() => Promise.reject(createNetworkError('gone')));
  const failed = reachServer(ask, '15 seconds').catch(String);
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(await failed).toMatch('Network request failed');
  expect(ask).toHaveBeenCalledTimes(4);

  const left = reachServer(ask, '15 seconds').catch(String);
  notifyCustomerChange();
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(await left).toMatch('Network request failed');
  expect(ask).toHaveBeenCalledTimes(5);
});

test('if the connection returns in the last pause, the server is soon asked again, but not for ever', async () => {
  jest.useFakeTimers();
  const returnAfter = async (time: number) => {
    switches.set({ offline: true });
    await jest.advanceTimersByTimeAsync(time);
    switches.set({ offline: false });
    await jest.advanceTimersByTimeAsync(1);
  };
  const ask = jest.fn<Promise<string>, []>(() => Promise.reject(createNetworkError('gone')));
  const reached = reachServer(ask, '15 seconds');
  await returnAfter(12_000);
  // The first request after the return has got lost, too.
  ask.mockResolvedValueOnce('answer');
  await jest.advanceTimersByTimeAsync(1000);
  expect(await reached).toBe('answer');

  const failed = reachServer(ask, '15 seconds').catch(String);
  await returnAfter(12_000);
  await returnAfter(12_000);
  expect(await failed).toMatch('Network request failed');
});

test.each([
  ['The server refuses', 403, true],
  // A gateway answers for a server that is down.
  ['Bad gateway', 502, false],
  ['Unavailable', 503, false],
])('"%s" (status %d) counts as the server’s answer: %p', async (message, statusCode, isAnswer) => {
  jest.useFakeTimers();
  const ask = () => Promise.reject(Object.assign(new Error(message), { statusCode }));
  const reached = reachServer(ask, '15 seconds').then(
    () => true,
    () => false,
  );
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(await reached).toBe(isAnswer);
});
