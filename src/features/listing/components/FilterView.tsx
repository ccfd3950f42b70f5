import { useLayoutEffect, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';

import type { FilterItem } from '../../../data/catalogue/listingParams';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { layoutShifts } from '../../../ui/layoutShifts';
import { recoverLostFocus } from '../../../ui/recoverLostFocus';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { FilterTag } from './FilterTag';

const MOST_HEIGHT = styleVariables.$unit * 14;

type FilterViewProps = {
  filters: readonly FilterItem[];
  /** The search text. */
  query?: string;
  onRemove: (filter: FilterItem) => void;
  onRemoveSearch: () => void;
  onRemoveAll: () => void;
  shouldCollapse?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Shows a tag for each filter of the listing, or only their number if the tags need more than two lines. */
export function FilterView({
  filters,
  query,
  onRemove,
  onRemoveSearch,
  onRemoveAll,
  shouldCollapse = false,
  style,
}: FilterViewProps) {
  const { t } = useTranslation();
  const content = JSON.stringify(filters);
  // The height is measured again whenever the filters change.
  const [{ collapsed, measured }, setMeasure] = useState({
    collapsed: shouldCollapse,
    measured: content,
  });
  const isCollapsed = measured === content ? collapsed : shouldCollapse;
  useLayoutEffect(recoverLostFocus, [content, query]);

  if (filters.length === 0 && !query) {
    return null;
  }
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    setMeasure({ collapsed: nativeEvent.layout.height > MOST_HEIGHT, measured: content });

  return (
    <View style={[styles.bar, style]}>
      {isCollapsed ? (
        <View style={styles.summary}>
          <Typography size="sm">
            {t('filters.filtersApplied', { value: filters.length })}
          </Typography>
          <Touchable
            onPress={() => {
              // The products take this row's place.
              layoutShifts.report();
              onRemoveAll();
            }}
            testID={appTestIDs.PLP.removeFilterButton}
            style={styles.clear}
          >
            <Typography size="sm">{t('filters.clearAll')}</Typography>
          </Touchable>
        </View>
      ) : (
        <View
          key={content}
          onLayout={handleLayout}
          testID={appTestIDs.PLP.filterTags}
          style={styles.tags}
        >
          {query ? (
            <FilterTag isHardSearch title={query} onPress={onRemoveSearch} style={styles.tag} />
          ) : null}
          {filters.map((filter, position) => (
            <FilterTag
              key={position}
              title={filter.title}
              onPress={() => onRemove(filter)}
              style={styles.tag}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = createStyles({
  bar: {
    // Keeps the touch areas of the tags above the content that follows.
    zIndex: 1,
    width: '100%',
    minHeight: '$unit * 8',
    justifyContent: 'center',
    backgroundColor: '$backgroundColorDefault',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  summary: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  clear: { height: '$unit * 8', justifyContent: 'center' },
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    paddingVertical: '$unit * 1.5',
    marginRight: '$unit * 3',
  },
  tag: { paddingVertical: '$unit * 0.5', marginRight: '$unit * 2' },
});
