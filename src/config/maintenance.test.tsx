import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { FeatureFlagsProvider } from '../base/settings/featureFlags';
import { ApolloClientProvider } from '../data/clients/ApolloClientProvider';
import { GetMaintenanceStatusDocument } from '../data/commerce/generated';
import { commerceEndpoint } from '../data/operationFactory';
import { answerNext } from '../platform/fake.web';
import { switches } from '../platform/switches.web';
import { useMaintenance } from './maintenance';

/** The server's answer about maintenance; undefined if the server can't be reached. */
let serverStatus: { status: boolean; timeInterval: number | null } | undefined;
let questions = 0;

const atStart = (raw: object) => {
  answerNext('quentaBridge.getFeatureFlags', raw);
};
const seconds = (count: number) => act(() => jest.advanceTimersByTimeAsync(count * 1000));

function Shop({ children }: { children: ReactNode }) {
  return (
    <FeatureFlagsProvider>
      <ApolloClientProvider>{children}</ApolloClientProvider>
    </FeatureFlagsProvider>
  );
}

/** Fills the cache as the app does when the server reports maintenance in an error. */
const announce = (timeInterval: number) =>
  act(async () => {
    commerceEndpoint.client?.writeQuery({
      query: GetMaintenanceStatusDocument,
      data: { getMaintenanceStatus: { status: true, timeInterval } },
    });
  });

beforeEach(() => {
  jest.useFakeTimers();
  questions = 0;
  serverStatus = { status: true, timeInterval: null };
  globalThis.fetch = async () => {
    questions += 1;
    if (!serverStatus) throw new TypeError('Network request failed');
    const data = { getMaintenanceStatus: { __typename: 'MaintenanceStatus', ...serverStatus } };
    return new Response(JSON.stringify({ data }), {
      headers: { 'content-type': 'application/json' },
    });
  };
});
afterEach(() => jest.useRealTimers());

it('sends no requests without maintenance', async () => {
  atStart({});
  const { result } = renderHook(useMaintenance, { wrapper: Shop });
  await seconds(60);
  expect(result.current.isMaintenanceActive).toBe(false);
  expect(questions).toBe(0);
});

it('begins with a server error, checks the status at the given interval, and ends when the server says so', async () => {
  atStart({});
  const { result } = renderHook(useMaintenance, { wrapper: Shop });
  await seconds(0);
  await announce(30);
  expect(result.current.isMaintenanceActive).toBe(true);

  await seconds(29);
  expect(questions).toBe(0);
  serverStatus = undefined;
  await seconds(1);
  expect(questions).toBe(1);
  expect(result.current.isMaintenanceActive).toBe(true);

  serverStatus = { status: false, timeInterval: null };
  await seconds(30);
  expect(result.current.isMaintenanceActive).toBe(false);
  await seconds(300);
  expect(questions).toBe(2);
});

it('can begin with the first flags after the first render, but not with later flags', async () => {
  atStart({ isMobileAppEmergencyMaintenanceEnabled: true });
  const { result } = renderHook(useMaintenance, { wrapper: Shop });
  expect(result.current.isMaintenanceActive).toBe(false);
  await seconds(0);
  expect(result.current.isMaintenanceActive).toBe(true);

  serverStatus = { status: false, timeInterval: null };
  await seconds(10);
  expect(result.current.isMaintenanceActive).toBe(false);

  answerNext('quentaBridge.getFeatureFlags', { isMobileAppEmergencyMaintenanceEnabled: true });
  await act(async () => switches.set({ flags: {} }));
  await seconds(60);
  expect(result.current.isMaintenanceActive).toBe(false);
  expect(questions).toBe(1);
});

it('goes on if a new Apollo client with an empty cache is built', async () => {
  atStart({});
  const { result } = renderHook(useMaintenance, { wrapper: Shop });
  await seconds(0);
  await announce(30);

  answerNext('quentaBridge.getFeatureFlags', { multivariateMobileRetryOperations: '["getCart"]' });
  await act(async () => switches.set({ flags: {} }));
  expect(result.current.isMaintenanceActive).toBe(true);

  serverStatus = { status: false, timeInterval: null };
  await seconds(30);
  expect(result.current.isMaintenanceActive).toBe(false);
});

it.each([
  [0, 1, 1],
  [-1, 1, 1],
  [1e12, 0, 1],
])('limits the interval between two checks if the flag says %s', async (interval, early, late) => {
  atStart({
    isMobileAppEmergencyMaintenanceEnabled: true,
    multivariateMobileAppEmergencyMaintenanceTimeInterval: interval,
  });
  renderHook(useMaintenance, { wrapper: Shop });
  await seconds(0);
  await seconds(6);
  expect(questions).toBe(early);
  await seconds(interval > 0 ? 300 : 0);
  expect(questions).toBe(late);
});
