import { ELoginRedirectType } from '../../../base/enums';
import { ERoute, GENDER_PATHS } from '../../../navigation/routes';

export type LoginRedirect = {
  /** A path of the website below its language and country. */
  route: string;
  type?: ELoginRedirectType;
};

/** The whole path of the place where a login ends. A department of a private sale is that sale's listing. */
export const loginRedirectPath = (
  { route, type }: LoginRedirect,
  language: string,
  country: string,
): string => {
  const path = `/${language}-${country}/${route}`;
  return type === ELoginRedirectType.PS && GENDER_PATHS.test(route)
    ? `${path}/sale?private-sale=1&referringScreen=${ERoute.LOGIN_REGISTER}`
    : path;
};
