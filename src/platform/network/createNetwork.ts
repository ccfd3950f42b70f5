import { createDeviceEvents } from '../deviceEvents';
import type { Network, NetworkState } from './contract';

/**
 * Listens to the phone only once and never stops, because iOS can't start its network monitor again after the
 * last listener has been removed. Passes on only real changes, because Android reports "connected" again at
 * every change of the network.
 */
export function createNetwork(
  ask: () => Promise<NetworkState>,
  listen: (listener: (state: NetworkState) => void) => void,
): Network {
  const changes = createDeviceEvents<{ connection_changed: NetworkState }>();
  // While the state is unknown, the connection doesn't count as lost.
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
  // Reads the state at the start. Otherwise, an app that starts offline wouldn't notice the return of the
  // connection.
  void network.state();
  return network;
}
