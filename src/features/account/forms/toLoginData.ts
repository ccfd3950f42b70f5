import type { LoginData } from '../../../base/storage/credentials';

type Account = { customerId: number; email: string; token: string };

/** Converts an account into login data. The shop and the native shell both return accounts like this. */
export const toLoginData = ({ customerId, email, token }: Account): LoginData => ({
  customerId: String(customerId),
  email,
  token,
});
