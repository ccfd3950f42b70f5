import { ELoginRedirectType } from '../../../base/enums';
import { ERoute, GENDER_PATHS } from '../../../navigation/routes';

export type LoginRedirect = {
  /** A path of the website, without language and country. */
  route: string;
  type?: ELoginRedirectType;
};

/** If a guest closes the login, this parameter keeps the private sale from asking for a login again. */
const FROM_LOGIN = `referringScreen=${ERoute.LOGIN_REGISTER}`;

/** The full path to open after a login. In a private sale, a department's path leads to its sale listing. */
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
