import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { openListing } from '../../navigation/openListing';
import type { RootStackParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { useLoadTime } from '../../telemetry/useLoadTime';
import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { createStyles } from '../../ui/createStyles';
import { useAllCategoriesAndBrands } from './catalogueMetadata';
import { FilterOverlay } from './filters/FilterOverlay';
import type { FiltersByType } from './filters/filterLists';
import type { UnresolvedLinkFilters } from './filters/filterSelection';
import { useGetFilters } from './filters/useGetFilters';
import { getSearchText } from './listing';

const noFilters = {};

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
  useLoadTime('screen_load_time', model.loading);

  const handleSubmit = (chosen: FiltersByType, waiting?: UnresolvedLinkFilters) =>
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
