import { act, renderHook } from '@testing-library/react-native';

import { useLoadFailure } from './useLoadFailure';

test('a press on "Retry" hides the failure until the request fails again', async () => {
  let answer = () => {};
  const refetch = () => new Promise<void>((resolve) => (answer = resolve));
  const first = { loading: false, error: new Error('first'), refetch };
  const { result, rerender } = renderHook(
    (request: typeof first) => useLoadFailure(request, true),
    {
      initialProps: first,
    },
  );
  const underWay = { failure: undefined, isLoading: true };
  expect(result.current).toMatchObject({ failure: first.error, isLoading: false });

  // Right after the press, the query's `loading` and `error` haven't changed yet.
  act(() => result.current.retry());
  expect(result.current).toMatchObject(underWay);
  rerender({ ...first, loading: true });
  expect(result.current).toMatchObject(underWay);
  const second = { ...first, error: new Error('second') };
  rerender(second);
  await act(async () => answer());
  expect(result.current).toMatchObject({ failure: second.error, isLoading: false });

  // An automatic retry doesn't change what is shown.
  rerender({ ...second, loading: true });
  expect(result.current).toMatchObject({ failure: second.error, isLoading: false });
});

test('another subject is loading, even if the request for the previous one has failed', () => {
  const failed = { loading: false, error: new Error('lost'), refetch: async () => {} };
  const first = { request: failed, subject: 'coats' };
  const { result, rerender } = renderHook(
    ({ request, subject }: typeof first) => useLoadFailure(request, true, subject),
    { initialProps: first },
  );
  const loading = { ...failed, loading: true };
  rerender({ request: loading, subject: 'coats' });
  expect(result.current).toMatchObject({ failure: failed.error, isLoading: false });
  rerender({ request: loading, subject: 'shoes' });
  expect(result.current).toMatchObject({ failure: undefined, isLoading: true });
  rerender({ request: loading, subject: 'coats' });
  expect(result.current).toMatchObject({ failure: undefined, isLoading: true });
});
