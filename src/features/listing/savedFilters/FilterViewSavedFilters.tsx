import { useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';

import { padSingleDigit } from '../../../base/numbers';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { ScrollPriority } from '../../../ui/layout/ScrollPriority';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { FilterTag } from '../components/FilterTag';

const MOST_TAGS = 5;

const { $unit } = styleVariables;
const saveTouchMargin = {
  top: $unit * 2.5,
  bottom: $unit * 2.5,
  left: $unit * 3,
  right: $unit * 2,
};

type FilterViewSavedFiltersProps = {
  filters: readonly FilterItem[];
  /** The search text. It counts as one more tag. */
  query?: string;
  onRemove: (filter: FilterItem) => void;
  onRemoveSearch: () => void;
  onSaveFilters: () => void;
  savedFiltersName?: string;
  showSaveFiltersCTA: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The listing's filter bar for customers who can save their filters. */
export function FilterViewSavedFilters({
  filters,
  query,
  onRemove,
  onRemoveSearch,
  onSaveFilters,
  savedFiltersName,
  showSaveFiltersCTA,
  style,
}: FilterViewSavedFiltersProps) {
  const { t } = useTranslation();
  const [width, setWidth] = useState(0);
  const [tagsWidth, setTagsWidth] = useState(0);
  const tagCount = filters.length + (query ? 1 : 0);
  if (tagCount === 0) {
    return null;
  }

  const renderTags = () => (
    <ScrollPriority direction="horizontal" canScroll={tagsWidth > width}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onContentSizeChange={setTagsWidth}
        testID={appTestIDs.PLP.filterTags}
        contentContainerStyle={styles.tags}
      >
        {query ? <FilterTag isHardSearch title={query} onPress={onRemoveSearch} /> : null}
        {filters.map((filter) => (
          <FilterTag
            key={`${filter.id}_${filter.type}`}
            title={filter.title}
            onPress={() => onRemove(filter)}
          />
        ))}
      </ScrollView>
    </ScrollPriority>
  );

  const renderSummary = () =>
    savedFiltersName ? (
      <Typography
        size="sm"
        uppercase
        numberOfLines={1}
        testID={appTestIDs.PLP.savedFilterName}
        style={styles.summary}
      >
        {`"${savedFiltersName}"`}
      </Typography>
    ) : (
      <Typography size="sm" style={styles.summary}>
        {t('filters.filtersApplied', { value: padSingleDigit(tagCount) })}
      </Typography>
    );

  return (
    <View style={[styles.bar, style]}>
      {savedFiltersName || tagCount > MOST_TAGS ? renderSummary() : renderTags()}
      {showSaveFiltersCTA ? (
        <Touchable
          hitSlop={saveTouchMargin}
          onPress={onSaveFilters}
          testID={appTestIDs.PLP.saveFiltersButton}
        >
          <Typography size="sm">{t('filters.saveFilter', { count: tagCount })}</Typography>
        </Touchable>
      ) : (
        <Typography size="sm" testID={appTestIDs.PLP.savedFilterBadge} style={styles.badge}>
          {t('filters.saved')}
        </Typography>
      )}
    </View>
  );
}

const styles = createStyles({
  bar: {
    minHeight: '$unit * 8',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: '$unit * 2',
    backgroundColor: '$backgroundColorDefault',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  tags: { alignItems: 'center' },
  summary: { flexShrink: 1 },
  badge: { color: '$textColorSecondary' },
});
