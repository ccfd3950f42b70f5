/** The result of a login or a registration. */
export type LoginData = {
  /** A number, as text. */
  customerId: string;
  email: string;
  token: string;
};

/** Kept in the secure store, for silent logins. */
export type UserCredentials = { email: string; password: string };
