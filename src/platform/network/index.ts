import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

import { createNetwork } from './createNetwork';

export const network = createNetwork(
  async () => ({ isConnected: (await getNetworkStateAsync()).isConnected ?? true }),
  (listener) => addNetworkStateListener(({ isConnected = true }) => listener({ isConnected })),
);
