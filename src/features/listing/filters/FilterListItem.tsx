import { memo, useEffect, useRef } from 'react';
import type { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { ITEM_HEIGHT } from './filterListLayout';
import { FilterMarker } from './FilterMarker';
import type { FilterUIItem } from './filterUIItems';
import { useFilterPress } from './useFilterPress';

const INDENTATION = styleVariables.$unit * 6;

type FilterListItemProps = {
  item: FilterUIItem;
  /** How deep the row is nested; 0 for the rows of the top level. */
  depth: number;
  top: number;
  listHasSidebar: boolean;
  /** If given, the row takes the focus, and then calls this function. */
  onFocusTaken?: () => void;
};

export const FilterListItem = memo(function FilterListItem({
  item,
  depth,
  top,
  listHasSidebar,
  onFocusTaken,
}: FilterListItemProps) {
  const { isActive, press } = useFilterPress(item);
  const row = useRef<View>(null);
  useEffect(() => {
    if (!onFocusTaken) return;
    row.current?.focus();
    onFocusTaken();
  }, [onFocusTaken]);
  const isDisabled = item.isDisabled && !isActive;
  return (
    <Touchable
      ref={row}
      role="checkbox"
      aria-checked={isActive}
      accessibilityLabel={item.title}
      disabled={isDisabled}
      onPress={press}
      testID={appTestIDs.Filters.filterOption(item.path, isActive)}
      style={[styles.row, { top, left: depth * INDENTATION }, listHasSidebar && styles.withSidebar]}
    >
      <FilterMarker isActive={isActive} />
      <Typography numberOfLines={1} style={isDisabled && styles.disabled}>
        {item.title}
      </Typography>
    </Touchable>
  );
});

const styles = createStyles({
  row: {
    position: 'absolute',
    right: 0,
    height: ITEM_HEIGHT,
    paddingLeft: INDENTATION,
    justifyContent: 'center',
  },
  withSidebar: { paddingRight: '$unit * 4' },
  disabled: { color: '$textColorDisabled' },
});
