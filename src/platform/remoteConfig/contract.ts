export type RemoteConfig = {
  setDefaults(defaults: { readonly [key: string]: string | number | boolean }): Promise<void>;
  setMinimumFetchInterval(milliseconds: number): Promise<void>;
  fetchAndActivate(): Promise<void>;
  /** All current values, as texts. */
  getAll(): { readonly [key: string]: string };
};
