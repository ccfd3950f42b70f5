import { createDeviceEvents } from '../deviceEvents';
import type { Network, NetworkState } from './contract';

/**
 * Android may report the loss of an old network last, after the app was in the background: the phone is online
 * through another one. After this many milliseconds, the answer to `ask` is right in both cases.
 */
const RECHECK_DELAY = 2000;

/**
 * Never stops listening, because iOS can't start its network monitor twice. Ignores Android's repeated
 * reports of the same state.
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
      // Ignore this answer if a newer report has arrived meanwhile.
      if (reports === reportsBefore) learn(state);
      return known;
    },
    subscribe: (listener) => changes.addListener('connection_changed', listener),
  };

  let recheck: ReturnType<typeof setTimeout>;
  listen((state) => {
    learn(state);
    clearTimeout(recheck);
    if (!state.isConnected) recheck = setTimeout(network.state, RECHECK_DELAY);
  });
  // Finds out whether the app starts offline, so that it notices when the connection returns.
  void network.state();
  return network;
}
