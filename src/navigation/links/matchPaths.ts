import { ERoute } from '../routes';

type Rule = {
  /** Matched against the path without its query. */
  regex: RegExp;
  /** The path in the app's own format. If it contains a "?", the link's query is inserted right after it. */
  pathReplace: string;
};

const LOCALIZATION = '(?:[A-Za-z]{2}-[A-Za-z]{2}|/[A-Za-z]{2})';
const DEPARTMENT = '(?:men|hommes|women|femmes|everything-else|divers)';
const SEGMENT = '([^/?]+)';

const inDepartment = (rest: string) => new RegExp(`(${LOCALIZATION}/${DEPARTMENT})${rest}/?$`);
const inShop = (rest: string) => new RegExp(`(${LOCALIZATION})/${rest}$`);

/**
 * For each screen that a link can open: the rules that convert the website's English and French paths to the
 * app's own format. The first rule that matches is used.
 */
export const websitePaths = {
  [ERoute.PRODUCT_DETAIL]: [
    {
      regex: inDepartment(`/(?:product|produit)/${SEGMENT}/.*/${SEGMENT}`),
      pathReplace: '$1/product/$2/$3',
    },
  ],
  [ERoute.PRODUCT_LISTING]: [
    { regex: inDepartment('/(?:sale|soldes)'), pathReplace: '$1/products?&sale=1' },
    {
      regex: inDepartment(`/(?:sale|soldes)/${SEGMENT}`),
      pathReplace: '$1/products?&sale=1&categories=$2',
    },
    {
      regex: inDepartment(`/(?:sale|soldes)/designers/${SEGMENT}/${SEGMENT}`),
      pathReplace: '$1/products?&sale=1&brands=$2&categories=$3',
    },
    {
      regex: inDepartment(`/(?:sale|soldes)/designers/${SEGMENT}.*`),
      pathReplace: '$1/products?&sale=1&brands=$2',
    },
    {
      regex: inDepartment(`/designers/${SEGMENT}/${SEGMENT}`),
      pathReplace: '$1/products?&brands=$2&categories=$3',
    },
    { regex: inDepartment(`/designers/${SEGMENT}`), pathReplace: '$1/products?&brands=$2' },
    { regex: inDepartment(`/${SEGMENT}`), pathReplace: '$1/products?&categories=$2' },
    { regex: inDepartment(''), pathReplace: '$1/products?' },
  ],
  [ERoute.WISHLIST_LANDING]: [
    {
      regex: inShop('(?:account|compte)/(?:wishlist|mes-favoris)/?'),
      pathReplace: '$1/wishlist',
    },
  ],
  [ERoute.ORDER_HISTORY]: [
    {
      regex: inShop('(?:account|compte)/(?:order-history|historique-des-commandes)/?'),
      pathReplace: '$1/order-history',
    },
  ],
  [ERoute.LOGIN_REGISTER]: [
    {
      regex: inShop('(?:account|compte)/(?:reset-password|reinitialiser-mot-de-passe)/(.*)'),
      pathReplace: '$1/account/reset-password/$2',
    },
    { regex: inShop('(?:account|compte)/(?:login|connexion)/?'), pathReplace: '$1/account/login' },
  ],
  [ERoute.BAG]: [{ regex: inShop('(?:shopping-bag|panier)/?'), pathReplace: '$1/shopping-bag' }],
  // Only links in the app's own format open the checkout.
  [ERoute.START_CHECKOUT]: [],
  [ERoute.DRAFT_ORDER_CHECKOUT_SCREEN]: [],
} satisfies { [Route in ERoute]?: readonly Rule[] };

export type LinkedRoute = keyof typeof websitePaths;

export const MATCH_PATHS: readonly Rule[] = Object.values(websitePaths).flat();

/**
 * Paths that are already in the app's own format. Without this check, the rules would read "products" as a
 * category.
 */
const OWN_FORM = inDepartment(`/(?:products|product/${SEGMENT}/${SEGMENT})`);

/** Converts a path to the app's own format; `undefined` if no rule matches. */
export const rewritePath = (path: string): string | undefined => {
  const [withoutQuery = '', ...queryParts] = path.split('?');
  if (OWN_FORM.test(withoutQuery)) {
    return path;
  }
  const rule = MATCH_PATHS.find(({ regex }) => regex.test(withoutQuery));
  if (!rule) {
    return undefined;
  }
  const query = queryParts.join('?');
  const rewritten = withoutQuery.replace(rule.regex, rule.pathReplace);
  if (rewritten.includes('?')) {
    return rewritten.replace('?', () => `?${query}`);
  }
  return query ? `${rewritten}?${query}` : rewritten;
};
