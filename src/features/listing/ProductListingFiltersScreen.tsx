import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { openListing } from '../../navigation/openListing';
import type { RootStackParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { monitoring } from '../../platform/monitoring';
import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { createStyles } from '../../ui/createStyles';
import { useAllCategoriesAndBrands } from './catalogueMetadata';
import { FilterOverlay } from './filters/FilterOverlay';
import type { FiltersByType } from './filters/filterLists';
import type { WaitingLinks } from './filters/filterSelection';
import { useGetFilters } from './filters/useGetFilters';
import { getSearchText } from './listing';

const noFilters = {};

/** Reports once for each opening how long the customer waited for the choices. */
const useProductListingFiltersScreen = (isFiltersLoading: boolean) => {
  const isReported = useRef(false);
  useEffect(() => {
    if (!isFiltersLoading && !isReported.current) {
      isReported.current = true;
      monitoring.addTiming('screen_load_time');
    }
  }, [isFiltersLoading]);
};

export const ProductListingFiltersScreen = () => {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootStackParams, typeof ERoute.FILTERS>>();
  const { filters = noFilters, gender, query, relatedBrands, orderBy, ...waitingLinks } = params;
  const { allCategoriesAndBrands, allCategoriesAndBrandsFacets } = useAllCategoriesAndBrands();
  const model = useGetFilters({
    defaultFilters: filters,
    gender,
    query: getSearchText(params),
    relatedBrands,
    allCategoriesAndBrands,
    allCategoriesAndBrandsFacets: gender && allCategoriesAndBrandsFacets(gender),
    waitingLinks,
  });
  useProductListingFiltersScreen(model.loading);

  const handleSubmit = (chosen: FiltersByType, waiting?: WaitingLinks) =>
    openListing({
      orderBy,
      gender,
      query,
      relatedBrands,
      filters: { ...filters, ...chosen },
      ...waiting,
    });

  return (
    <View style={styles.screen}>
      <FilterOverlay {...model} onCancel={navigation.goBack} onSubmit={handleSubmit} />
      <AndroidNavigationBackground absolute />
    </View>
  );
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
});
