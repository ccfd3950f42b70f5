export type NativeLoginData = { customerId: number; email: string; token: string };

/** Login through the native shell. */
export type AuthenticationBridge = {
  login(email: string, password: string): Promise<NativeLoginData>;
  logout(): Promise<void>;
  register(email: string, password: string): Promise<NativeLoginData>;
  /** Empty or missing if there is no native session. */
  getSessionToken(): Promise<string | null | undefined>;
  hasValidSession(): Promise<boolean>;
  /** Resolves with the name of the next step. */
  resetPassword(email: string): Promise<string>;
  confirmResetPassword(first: string, second: string, third: string): Promise<unknown>;
};
