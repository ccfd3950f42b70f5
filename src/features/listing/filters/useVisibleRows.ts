import { useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  useWindowDimensions,
} from 'react-native';

import { getRenderedItems } from '../recycledItems';
import { ITEM_HEIGHT, type PlacedRow } from './filterListLayout';

/** The list renders again each time this many rows have been scrolled past. */
const STEP = 8;

/** The rows on and around the screen. `place` is the React key, so that scrolling reuses the components. */
export const useVisibleRows = (rows: readonly PlacedRow[]) => {
  const { height: windowHeight } = useWindowDimensions();
  const [firstVisible, setFirstVisible] = useState(0);
  const visibleRows = Math.ceil(windowHeight / ITEM_HEIGHT) + STEP;

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const passed = rows.filter(({ top }) => top < nativeEvent.contentOffset.y).length;
    setFirstVisible(passed - (passed % STEP));
  };

  const drawn = getRenderedItems({
    firstVisible,
    count: rows.length,
    visible: visibleRows,
    spare: STEP,
  });
  return {
    visibleRows: drawn.flatMap((index, place) => {
      const row = rows[index];
      return row ? [{ ...row, place }] : [];
    }),
    handleScroll,
  };
};
