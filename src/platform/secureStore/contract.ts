/** Encrypted texts. On iOS, they survive an uninstall: there may be entries from an earlier installation. */
export type SecureStore = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
};
