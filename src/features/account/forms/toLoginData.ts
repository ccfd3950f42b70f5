import type { LoginData } from '../../../base/storage/credentials';

type Account = { customerId: number; email: string; token: string };

/** The login data of an account, as the shop and the shell both answer it. */
export const toLoginData = ({ customerId, email, token }: Account): LoginData => ({
  customerId: String(customerId),
  email,
  token,
});
