import { inProviderTime, PROVIDER_TIME } from './inProviderTime';

test('a provider that never answers doesn’t hold the order for ever', async () => {
  jest.useFakeTimers();
  const paid = inProviderTime(new Promise(() => {}));
  jest.advanceTimersByTime(PROVIDER_TIME);
  await expect(paid).rejects.toThrow('no answer');
  await expect(inProviderTime(Promise.resolve('paid'))).resolves.toBe('paid');
  expect(jest.getTimerCount()).toBe(0);
});
