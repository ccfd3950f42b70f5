import { ELoginRedirectType } from '../../../base/enums';
import { ERoute, GENDER_PATHS } from '../../../navigation/routes';

export type LoginRedirect = {
  /** A path of the website below its language and country. */
  route: string;
  type?: ELoginRedirectType;
};

/** Without it, the private sale would ask a guest who has closed the login to log in again. */
const FROM_LOGIN = `referringScreen=${ERoute.LOGIN_REGISTER}`;

/** The whole path of the place where a login ends. A department of a private sale is that sale's listing. */
export const loginRedirectPath = (
  { route, type }: LoginRedirect,
  language: string,
  country: string,
): string => {
  const path = `/${language}-${country}/${route}`;
  if (type !== ELoginRedirectType.PS) return path;
  if (GENDER_PATHS.test(route)) return `${path}/sale?private-sale=1&${FROM_LOGIN}`;
  return route.includes('?') ? `${path}&${FROM_LOGIN}` : path;
};
