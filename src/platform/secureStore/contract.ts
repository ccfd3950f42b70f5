/** The device's keychain. It survives an uninstall: it may contain entries from an earlier installation. */
export type SecureStore = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
};
