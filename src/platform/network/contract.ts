import type { Subscription } from '../subscription';

export type NetworkState = { isConnected: boolean };

export type Network = {
  /** Never fails: if the phone doesn't answer, returns the last known state. */
  state(): Promise<NetworkState>;
  /** Calls `listener` once for each loss and each return of the connection. */
  subscribe(listener: (state: NetworkState) => void): Subscription;
};
