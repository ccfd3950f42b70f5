import type { Subscription } from '../subscription';

export type NetworkState = { isConnected: boolean };

export type Network = {
  /** Never fails: without an answer of the phone, what it said last counts. */
  state(): Promise<NetworkState>;
  /** Hears of each loss and each return, once. */
  subscribe(listener: (state: NetworkState) => void): Subscription;
};
