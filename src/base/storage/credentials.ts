/** What a login or a registration answers. */
export type LoginData = {
  /** In decimal digits. */
  customerId: string;
  email: string;
  token: string;
};

/** What the secure store keeps for logging in again without the customer. */
export type UserCredentials = { email: string; password: string };
