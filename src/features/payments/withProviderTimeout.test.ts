import { withProviderTimeout, providerTimeouts } from './withProviderTimeout';

test('a provider that never answers doesn’t hold the checkout for ever', async () => {
  jest.useFakeTimers();
  const paid = withProviderTimeout('paying', new Promise(() => {}));
  jest.advanceTimersByTime(providerTimeouts.paying);
  await expect(paid).rejects.toThrow('no answer');
  await expect(withProviderTimeout('paying', Promise.resolve('paid'))).resolves.toBe('paid');
  expect(jest.getTimerCount()).toBe(0);
});
