import { createNetworkError } from '../../../data/errors/networkError';
import { notifyCustomerChange } from '../../../state/initiator';
import { reachServer } from './reachServer';

const MINUTE = 60_000;

test('a server that can’t be reached is asked again, until the attempts are used up or the customer leaves', async () => {
  jest.useFakeTimers();
  const ask = jest.fn(() => Promise.reject(createNetworkError('gone')));
  const failed = reachServer(ask, 4);
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(await failed).toBe(false);
  expect(ask).toHaveBeenCalledTimes(4);

  const left = reachServer(ask, 4);
  notifyCustomerChange();
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(await left).toBe(false);
  expect(ask).toHaveBeenCalledTimes(5);
});
