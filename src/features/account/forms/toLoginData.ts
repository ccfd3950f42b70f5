import type { LoginData } from '../../../base/storage/credentials';

type Account = { customerId: number; email: string; token: string };

/** Who is logged in now, in the words of shop and shell. */
export const toLoginData = ({ customerId, email, token }: Account): LoginData => ({
  customerId: String(customerId),
  email,
  token,
});
