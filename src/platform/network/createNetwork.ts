import { createDeviceEvents } from '../deviceEvents';
import type { Network, NetworkState } from './contract';

/**
 * Never stops listening to the phone, because iOS can't start its network monitor twice. Reports only real
 * changes, because Android repeats "connected" at every change of the network.
 */
export function createNetwork(
  ask: () => Promise<NetworkState>,
  listen: (listener: (state: NetworkState) => void) => void,
): Network {
  const changes = createDeviceEvents<{ connection_changed: NetworkState }>();
  // Until the state is known, the app counts as connected.
  let known: NetworkState = { isConnected: true };
  let reports = 0;

  const learn = (state: NetworkState) => {
    reports += 1;
    const isNew = state.isConnected !== known.isConnected;
    known = state;
    if (isNew) changes.emit('connection_changed', state);
  };

  const network: Network = {
    async state() {
      const reportsBefore = reports;
      const state = await ask().catch(() => known);
      // If a report has arrived meanwhile, it is newer than this answer.
      if (reports === reportsBefore) learn(state);
      return known;
    },
    subscribe: (listener) => changes.addListener('connection_changed', listener),
  };

  listen(learn);
  // Without this first request, an app that starts offline wouldn't notice the return of the connection.
  void network.state();
  return network;
}
