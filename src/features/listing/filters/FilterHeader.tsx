import { useLayoutEffect, useRef } from 'react';
import { type ScrollView, View } from 'react-native';

import type { FilterItem } from '../../../data/catalogue/listingParams';
import { createStyles } from '../../../ui/createStyles';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { ModalScrollView } from '../../../ui/layout/ModalScrollView';
import { recoverLostFocus } from '../../../ui/recoverLostFocus';
import { styleVariables } from '../../../ui/styleVariables';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { FilterTag } from '../components/FilterTag';
import { getShownTitle } from './filterLists';

type FilterHeaderProps = {
  /** Shown while no filter is chosen. */
  placeholder: string;
  testID?: string;
  clear: string;
  clearFiltersTestID?: string;
  selectedFilters: readonly FilterItem[];
  removeFilter: (filter: FilterItem) => void;
  clearFilters: () => void;
};

/** The filters chosen so far, the newest at the bottom. */
export function FilterHeader({
  placeholder,
  testID,
  clear,
  clearFiltersTestID,
  selectedFilters,
  removeFilter,
  clearFilters,
}: FilterHeaderProps) {
  const list = useRef<ScrollView>(null);
  const shownHeight = useRef(0);
  useLayoutEffect(recoverLostFocus, [selectedFilters.length]);

  if (selectedFilters.length === 0) {
    return (
      <GridRow style={styles.row}>
        <GridColumn size={12} style={styles.cell}>
          <Typography uppercase testID={testID} style={styles.placeholder}>
            {placeholder}
          </Typography>
        </GridColumn>
      </GridRow>
    );
  }

  const showNewest = (_width: number, height: number) => {
    if (height > shownHeight.current) list.current?.scrollToEnd({ animated: false });
    shownHeight.current = height;
  };

  return (
    <GridRow style={styles.row}>
      <GridColumn size={4}>
        <Touchable onPress={clearFilters} testID={clearFiltersTestID} style={styles.cell}>
          <Typography size="sm" uppercase>
            {clear}
          </Typography>
        </Touchable>
      </GridColumn>
      <View style={styles.tags}>
        <ModalScrollView
          ref={list}
          showsVerticalScrollIndicator={false}
          onContentSizeChange={showNewest}
          contentContainerStyle={styles.tagColumn}
        >
          {selectedFilters.map((filter, position) => (
            <FilterTag
              key={`${filter.type} ${filter.id}`}
              title={getShownTitle(filter)}
              hasRoomAbove={position === 0}
              onPress={() => removeFilter(filter)}
            />
          ))}
        </ModalScrollView>
      </View>
    </GridRow>
  );
}

/** Includes the space above the tag. */
const TAG_HEIGHT = 22;
const BELOW_TAGS = 2 * styleVariables.$unit;

const styles = createStyles({
  row: { paddingBottom: '$unit' },
  cell: { height: '$unit * 8', justifyContent: 'center' },
  placeholder: { color: '$textColorDisabled' },
  // Extends up into the free part of the header, so that three tags take no space from the lists below.
  tags: {
    position: 'absolute',
    bottom: 0,
    right: 0,
    width: '66.6%',
    height: 3 * TAG_HEIGHT + BELOW_TAGS,
  },
  tagColumn: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    alignItems: 'flex-start',
    paddingBottom: BELOW_TAGS,
    // Otherwise browsers would also scroll to the last tag's invisible touch area.
    overflow: 'hidden',
  },
});
