import { failing } from '../../platform/fake.web';
import { record } from '../../platform/record';
import { findPaymentResult } from './findPaymentResult';

const MINUTE = 60_000;
const asked = () => record.of('cardPayments.fetchStatus').length;

test('a provider that can’t be reached is asked for some five minutes', async () => {
  jest.useFakeTimers();
  failing('cardPayments.fetchStatus');
  const found = jest.fn();
  void findPaymentResult('card', 'pi_secret').then(found);
  await jest.advanceTimersByTimeAsync(4 * MINUTE);
  expect(found).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2 * MINUTE);
  expect(found).toHaveBeenCalledWith('unknown');

  // There is nothing to ask about.
  const before = asked();
  expect(await findPaymentResult('card', '')).toBe('unknown');
  expect(asked()).toBe(before);
});
