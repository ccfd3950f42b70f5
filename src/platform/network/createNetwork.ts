import { createDeviceEvents } from '../deviceEvents';
import type { Network, NetworkState } from './contract';

/**
 * Listens to the phone once, for the app's life: an iPhone's monitor can't be started again after its last
 * listener has left. Android repeats "connected" with every change of the network; only what is new is
 * passed on.
 */
export function createNetwork(
  ask: () => Promise<NetworkState>,
  listen: (listener: (state: NetworkState) => void) => void,
): Network {
  const changes = createDeviceEvents<{ connection_changed: NetworkState }>();
  // An unknown state is no loss of the connection.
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
      // A slow answer is older than what has been reported meanwhile.
      if (reports === reportsBefore) learn(state);
      return known;
    },
    subscribe: (listener) => changes.addListener('connection_changed', listener),
  };

  listen(learn);
  // Whoever starts without a connection hears of its return, too.
  void network.state();
  return network;
}
