/*
 * Answers one request of the native shell with a string, or with undefined when the path is
 * unknown. Country and language are read from the query first, with fallbacks, and the switch then
 * hands them and the shop's data to the function that builds the wanted answer. The answers are
 * JSON text, except the bare country code.
 */
import { toDepartment } from '../commerce/commerceProduct';
import type { CommerceState } from '../commerce/commerceState';
import { toShopper } from '../commerce/shopper';
import { toLanguage } from '../data/texts';
import { createFlags } from './flags';
import { createHomeWidgets } from './homePage';
import { createBrandMetadata, createCategoryMetadata, createFacetMetadata } from './metadata';
import { describePlace, predictPlaces } from './places';

/** The country where the phone seems to be. */
const BROWSING_COUNTRY = 'ca';

/**
 * Answers the native shell's requests. `what` is the last part of the path. `query` has the country,
 * language, gender and customer. Returns undefined for an unknown path.
 */
export function answerShell(
  { shop, customers }: CommerceState,
  what: string,
  query: URLSearchParams,
): string | undefined {
  // An empty `country=` falls back as well as a missing one, because of `||`. "GB" becomes "gb".
  const country = query.get('country')?.toLowerCase() || BROWSING_COUNTRY;
  // Only the first two letters count, so "fr-CA" is looked up as "fr".
  const language = toLanguage(query.get('language')?.slice(0, 2).toLowerCase());
  switch (what) {
    case 'home-page': {
      // Ids are compared as text, since the query has no numbers. Without a match the widgets are
      // built for no customer and no wishlist.
      const customer = customers.find(({ id }) => String(id) === query.get('customerId'));
      // `recentlyViewed=12,34` becomes [12, 34], and stays undefined if the parameter is missing.
      const homeWidgets = createHomeWidgets(shop, {
        ...toShopper(country, language, customer),
        department: toDepartment(query.get('gender') ?? 'women'),
        wishlist: customer?.wishlist,
        recentlyViewed: query.get('recentlyViewed')?.split(',').map(Number),
      });
      return JSON.stringify({
        data: { getHomeWidgets: { __typename: 'HomeWidgets', homeWidgets } },
      });
    }
    case 'flags':
      return JSON.stringify(createFlags(shop));
    case 'country':
      return BROWSING_COUNTRY;
    case 'brands':
      return JSON.stringify(createBrandMetadata(shop));
    case 'categories':
      return JSON.stringify(createCategoryMetadata(shop, language));
    case 'facets':
      return JSON.stringify(createFacetMetadata(shop, country));
    case 'place-predictions':
      return JSON.stringify(
        predictPlaces(query.get('query') ?? '', (query.get('countries') ?? '').split(',')),
      );
    case 'place-details':
      return JSON.stringify(describePlace(query.get('placeId') ?? ''));
    default:
      return undefined;
  }
}
