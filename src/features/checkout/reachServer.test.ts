import { createNetworkError } from '../../data/errors/networkError';
import { notifyCustomerChange } from '../../state/initiator';
import { reachServer } from './reachServer';

const MINUTE = 60_000;

test('a server that can’t be reached is asked again, until the attempts are used up or the customer leaves', async () => {
  jest.useFakeTimers();
  const ask = jest.fn(() => Promise.reject(createNetworkError('gone')));
  const failed = reachServer(ask, 4).catch(String);
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(await failed).toMatch('Network request failed');
  expect(ask).toHaveBeenCalledTimes(4);

  const left = reachServer(ask, 4).catch(String);
  notifyCustomerChange();
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(await left).toMatch('Network request failed');
  expect(ask).toHaveBeenCalledTimes(5);
});

test.each([
  ['The server refuses', 403, true],
  // A gateway answers for a server that is down.
  ['Bad gateway', 502, false],
  ['Unavailable', 503, false],
])('"%s" (status %d) counts as the server’s answer: %p', async (message, statusCode, isAnswer) => {
  jest.useFakeTimers();
  const ask = () => Promise.reject(Object.assign(new Error(message), { statusCode }));
  const reached = reachServer(ask, 4).then(
    () => true,
    () => false,
  );
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(await reached).toBe(isAnswer);
});
