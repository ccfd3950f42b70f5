import type { Subscription } from '../subscription';

export type NetworkState = { isConnected: boolean };

export type Network = {
  /** Never rejects: if the phone can't tell the state, resolves with the last known one. */
  state(): Promise<NetworkState>;
  /** Calls `listener` once for each loss and each return of the connection. */
  subscribe(listener: (state: NetworkState) => void): Subscription;
};
