import { useState } from 'react';
import { View } from 'react-native';
import Animated, { scrollTo, useAnimatedRef, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { haptics } from '../../../platform/haptics';
import { createStyles } from '../../../ui/createStyles';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { isNavigatingByKeyboard } from '../../../ui/recoverLostFocus';
import { styleVariables } from '../../../ui/styleVariables';
import { FilterAlphabeticalSidebar } from './FilterAlphabeticalSidebar';
import { FilterListItem } from './FilterListItem';
import { type FilterListLayout, SECTION_ITEM_HEIGHT } from './filterListLayout';
import { FilterSectionListHeader } from './FilterSectionListHeader';
import { useVisibleRows } from './useVisibleRows';

/** Lets the last rows scroll out from under the submit button. */
const END_SPACE = styleVariables.$unit * 15;

const tick = () => haptics.trigger('clockTick');

type FilterSectionListProps = {
  layout: FilterListLayout;
  /** Each heading stays at the top while its rows scroll by. */
  isSticky?: boolean;
  hasSidebar?: boolean;
};

/** Renders only the rows on and around the screen, and can still jump to any section at once. */
export function FilterSectionList({
  layout: { rows, sections, height },
  isSticky = false,
  hasSidebar = false,
}: FilterSectionListProps) {
  const listRef = useAnimatedRef<Animated.ScrollView>();
  const lastJump = useSharedValue(-1);
  const { mainNavBarHeight } = useDimensions();
  const { visibleRows, handleScroll } = useVisibleRows(rows);

  const tops = sections.map(({ top }) => top);
  const jumpTo = (section: number) => {
    'worklet';
    scrollTo(listRef, 0, tops[section] ?? 0, false);
    if (lastJump.get() !== section) {
      lastJump.set(section);
      scheduleOnRN(tick);
    }
  };

  /**
   * The `top` of the row that takes the focus once it is rendered. Set when the customer chooses a letter by
   * keyboard.
   */
  const [wantedTop, setWantedTop] = useState<number>();
  const forgetWanted = () => setWantedTop(undefined);

  // The entries are sorted by `top` before they are rendered, because keyboards and screen readers follow the
  // order of the elements.
  const entries = visibleRows.map(({ place, ...row }) => ({
    top: row.top,
    view: (
      <FilterListItem
        key={place}
        {...row}
        listHasSidebar={hasSidebar}
        onFocusTaken={row.top === wantedTop ? forgetWanted : undefined}
      />
    ),
  }));
  if (!isSticky) {
    sections.forEach(({ section, top }, index) =>
      entries.push({
        top,
        view: (
          <View key={`heading ${index}`} style={[styles.heading, { top }]}>
            <FilterSectionListHeader section={section} index={index} />
          </View>
        ),
      }),
    );
  }

  return (
    <View style={[styles.place, hasSidebar && styles.besideSidebar]}>
      {hasSidebar ? (
        <FilterAlphabeticalSidebar
          data={sections.map(({ section }) => section.title)}
          onScrollTo={jumpTo}
          onPress={(section) => {
            if (isNavigatingByKeyboard()) setWantedTop((tops[section] ?? 0) + SECTION_ITEM_HEIGHT);
          }}
        />
      ) : null}
      <Animated.ScrollView
        ref={listRef}
        onScroll={handleScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        stickyHeaderIndices={isSticky ? sections.map((_, index) => 1 + 2 * index) : undefined}
        contentContainerStyle={{ paddingBottom: END_SPACE + mainNavBarHeight }}
      >
        <View style={[isSticky && styles.under, { height }]}>
          {entries.sort((a, b) => a.top - b.top).map(({ view }) => view)}
        </View>
        {isSticky
          ? sections.flatMap(({ section, height: sectionHeight }, index) => [
              <FilterSectionListHeader key={`heading ${index}`} section={section} index={index} />,
              <View
                key={`space ${index}`}
                style={[styles.space, { height: sectionHeight - SECTION_ITEM_HEIGHT }]}
              />,
            ])
          : null}
      </Animated.ScrollView>
    </View>
  );
}

const styles = createStyles({
  place: { flex: 1, marginRight: '0 - $containerPadding' },
  besideSidebar: { marginRight: 0 },
  heading: { position: 'absolute', left: 0, right: 0 },
  under: { position: 'absolute', top: 0, left: 0, right: 0 },
  // Lets touches through to the rows under it.
  space: { pointerEvents: 'none' },
});
