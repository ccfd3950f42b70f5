import { FlatList, View } from 'react-native';

import type { FilterItem } from '../../../data/catalogue/listingParams';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { useReportLayoutShifts } from '../../../ui/layoutShifts';
import { Typography } from '../../../ui/Typography';
import { SavedFilterCard } from './SavedFilterCard';
import { createSubtitle, createTitle } from './savedFilterNames';
import type { SavedFilter } from './savedFilterSets';

const Footer = () => <View style={styles.footer} />;

function SavedFiltersEmptyState() {
  const { t } = useTranslation();
  return <Typography style={styles.empty}>{t('filters.noSavedFilters')}</Typography>;
}

type SavedFiltersListProps = {
  savedFilters?: readonly SavedFilter[];
  /** True while the first set of filters is being created. */
  initializing: boolean;
  onPress: (filters: FilterItem[]) => void;
  onPressDelete: (uuid: string) => void;
};

export function SavedFiltersList({
  savedFilters = [],
  initializing,
  onPress,
  onPressDelete,
}: SavedFiltersListProps) {
  const { t } = useTranslation();
  useReportLayoutShifts(savedFilters.map(({ uuid }) => uuid).join());
  return (
    <FlatList
      data={savedFilters}
      keyExtractor={({ uuid }) => uuid}
      showsVerticalScrollIndicator={false}
      renderItem={({ item: set }) => (
        <SavedFilterCard
          title={createTitle(set)}
          subtitle={createSubtitle(set.filters, t)}
          onPress={() => onPress(set.filters)}
          onPressDelete={() => onPressDelete(set.uuid)}
        />
      )}
      ListEmptyComponent={initializing ? null : SavedFiltersEmptyState}
      ListFooterComponent={Footer}
      style={styles.list}
    />
  );
}

const styles = createStyles({
  // Extends the list up to the line below the chosen filters, and right to the edge of the screen.
  list: { marginTop: '$unit * -3.5', marginRight: '0 - $containerPadding' },
  empty: { paddingTop: '$unit * 3.5', paddingRight: '$containerPadding' },
  footer: { height: '$unit * 25' },
});
