import { inProviderTime, providerTimes } from './inProviderTime';

test('a provider that never answers doesn’t hold the checkout for ever', async () => {
  jest.useFakeTimers();
  const paid = inProviderTime('paying', new Promise(() => {}));
  jest.advanceTimersByTime(providerTimes.paying);
  await expect(paid).rejects.toThrow('no answer');
  await expect(inProviderTime('paying', Promise.resolve('paid'))).resolves.toBe('paid');
  expect(jest.getTimerCount()).toBe(0);
});
