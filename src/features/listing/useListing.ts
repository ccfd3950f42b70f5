import {
  type NavigationProp,
  type RouteProp,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useEffect, useEffectEvent, useMemo, useState } from 'react';

import { ELoginRedirectType } from '../../base/enums';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import type { ProductOrderBy } from '../../data/catalogue/listingParams';
import type { ShopStackParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { useCustomer } from '../../state/customer';
import { useSalesInfo } from '../../state/salesInfo';
import { useAllCategoriesAndBrands } from './catalogueMetadata';
import { changeListing, type ListingChange } from './changeListing';
import { deriveListing, toListingQuery } from './listing';
import type { ListingSort } from './listingSort';
import { readMarkdownSort } from './sortOptions';

type ListingRoute = typeof ERoute.PRODUCT_LISTING;

const noParams = {};

/** The state of the listing: the route's parameters and the sort that the customer has chosen. */
export const useListing = () => {
  const { navigate } = useNavigation();
  const { setParams } = useNavigation<NavigationProp<ShopStackParams, ListingRoute>>();
  const { params: routeParams = noParams } = useRoute<RouteProp<ShopStackParams, ListingRoute>>();
  const { markdownSortValue } = useFeatureFlag();
  const { preferredGender, isCustomerIdHydrated, isLoggedIn } = useCustomer();
  const period = useSalesInfo();
  const { allCategoriesAndBrands } = useAllCategoriesAndBrands();

  const [sort, setSort] = useState<ListingSort>();
  // Memoised by hand, because the React Compiler would create a new object for each change of the listing.
  const markdownSort = useMemo(() => readMarkdownSort(markdownSortValue), [markdownSortValue]);
  const listing = deriveListing(sort, routeParams, {
    preferredGender,
    isLoggedIn: isCustomerIdHydrated ? isLoggedIn : undefined,
    period,
    catalogue: allCategoriesAndBrands,
    markdownSort,
  });
  if (listing.sort !== sort) setSort(listing.sort);

  const complete = useEffectEvent(() => {
    if (listing.missingInRoute) setParams(listing.missingInRoute);
    if (listing.asksForLogin) navigate(ERoute.LOGIN_REGISTER, { type: ELoginRedirectType.PS });
  });
  const isComplete = !listing.missingInRoute;
  useEffect(() => {
    if (!isComplete) complete();
  }, [isComplete, routeParams]);

  return {
    ...listing,
    markdownSort,
    orderBy: listing.sort.orderBy,
    listingQuery: toListingQuery(listing),
    change: (change: ListingChange) => setParams(changeListing(listing.params, change)),
    endSearch: () => setParams({ isSearching: false }),
    updateOrderByOption: (orderBy: ProductOrderBy | undefined) =>
      setSort({ ...listing.sort, orderBy }),
  };
};

export type OpenListing = ReturnType<typeof useListing>;
