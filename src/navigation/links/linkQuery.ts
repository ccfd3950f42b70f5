import { linkableFilterTypes } from '../../data/catalogue/filterTypeInfo';
import { ERoute } from '../routes';

/** Parameters that hold several values. */
const LISTS: readonly string[] = linkableFilterTypes;

/**
 * The parameters that a link may set. The others are only for the app's own screens, because links can come
 * from strangers.
 */
const OWN_PARAMETERS: { readonly [Route in ERoute]?: readonly string[] } = {
  [ERoute.PRODUCT_LISTING]: ['sale', 'private-sale', 'referringScreen', ...LISTS, 'sort', 'q'],
  [ERoute.LOGIN_REGISTER]: ['token', 'login_redirect', 'type'],
  [ERoute.ORDER_HISTORY]: ['tab'],
};

const isLinkedRoute = (name: string): name is keyof typeof OWN_PARAMETERS => name in OWN_PARAMETERS;

/** Keeps the parameters that a link may set for this route, each of them once. */
export const pickAllowedParams = (query: string, routeName: string): string => {
  const given = new URLSearchParams(query);
  const kept = new URLSearchParams();
  for (const name of (isLinkedRoute(routeName) && OWN_PARAMETERS[routeName]) || []) {
    const values = given.getAll(name).filter(Boolean);
    const last = LISTS.includes(name) ? values.join(',') : values.at(-1);
    if (last) kept.set(name, last);
  }
  return kept.toString();
};
