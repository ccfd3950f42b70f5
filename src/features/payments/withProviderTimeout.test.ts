import { withProviderTimeout, providerTimeouts } from './withProviderTimeout';

test('if the provider never answers, the payment fails after a while', async () => {
  jest.useFakeTimers();
  const paid = withProviderTimeout('paying', new Promise(() => {}));
  jest.advanceTimersByTime(providerTimeouts.paying);
  await expect(paid).rejects.toThrow('no answer');
  await expect(withProviderTimeout('paying', Promise.resolve('paid'))).resolves.toBe('paid');
  expect(jest.getTimerCount()).toBe(0);
});
