/*
 * Queries the catalogue for at most fifteen products, filtered by the customer's country and
 * preferred gender, with women's products as the default. Passing skip as true keeps the query
 * from being sent, and useAutoRetry receives the whole query result.
 */
import { Gender } from '../../../base/enums';
import { useAutoRetry } from '../../../base/useAutoRetry';
import { useGetNewArrivalsProductsQuery } from '../../../data/catalogue/operations';
import { getProductStockFilters } from '../../../data/products/getProductStockFilters';
import { useGQLIncludeLanguages } from '../../../i18n/useGQLIncludeLanguages';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCountry } from '../../../state/country';
import { useCustomer } from '../../../state/customer';

const MOST_PRODUCTS = 15;

/** The newest products of the customer's department. */
export const useGetNewArrivalsWidgetProducts = (skip: boolean) => {
  const { languageCode } = useLanguage();
  const { languageSelector } = useGQLIncludeLanguages();
  const { country } = useCountry();
  const { preferredGender, customerPrivateSaleTags } = useCustomer();
  const query = useGetNewArrivalsProductsQuery({
    skip,
    fetchPolicy: 'cache-and-network',
    variables: {
      languageSelector,
      with: { country, lang: languageCode },
      where: [getProductStockFilters(country, preferredGender ?? Gender.Women)],
      first: MOST_PRODUCTS,
      country,
      customerPrivateSaleTags: [...customerPrivateSaleTags],
    },
  });
  useAutoRetry(query);
  const { data, loading } = query;
  // With cache-and-network, loading can be true while cached products are already there. Combining
  // it with !data keeps those products on screen during the refresh, so the flag is true only
  // while there is nothing to show.
  return { newArrivals: data?.products?.edges, isNewArrivalsDataLoading: loading && !data };
};
