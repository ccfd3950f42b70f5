import type { ComponentType, ReactNode, Ref } from 'react';
import { SectionList, type SectionListProps, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { AndroidNavigationBackground } from '../AndroidNavigationBackground';
import { createStyles } from '../createStyles';
import { useDimensions } from '../layout/useDimensions';
import { listTranslateY } from './collapsingTitle';
import { sharedWithTitleStyles } from './sharedWithTitleStyles';
import { StickyHeader, type StickyHeaderProps } from './StickyHeader';
import { useScrollTracker } from './useScrollTracker';

const AnimatedSectionList = Animated.createAnimatedComponent(SectionList);

type OwnProps = Omit<StickyHeaderProps, 'yOffset' | 'hideTitleOnScroll'> & {
  /** Stays at the bottom while the rest scrolls. */
  footerContent?: ReactNode;
  avoidNavigationBar?: boolean;
};

type ListProps<Item, Section> = SectionListProps<Item, Section> & {
  /** The ref of the list itself, for scrolling to a section. */
  ref?: Ref<SectionList<Item, Section>>;
};

type SectionListWithTitleProps<Item, Section> = OwnProps &
  Omit<ListProps<Item, Section>, keyof OwnProps>;

/** Sections that scroll under a collapsing title, each with its own pinned heading. */
export function SectionListWithTitle<Item, Section>({
  title,
  titleTestID,
  headerProps,
  topContent,
  footerContent,
  notificationsKey,
  avoidNavigationBar = true,
  ...listProps
}: SectionListWithTitleProps<Item, Section>) {
  // `createAnimatedComponent` loses the types of items and sections.
  const List = AnimatedSectionList as unknown as ComponentType<ListProps<Item, Section>>;
  const { yOffset, scrollHandler } = useScrollTracker();
  const { headerHeight, headerAndStatusBarHeight } = useDimensions();
  const shiftStyle = useAnimatedStyle(() => ({
    transform: [
      { translateY: listTranslateY(yOffset.get(), headerAndStatusBarHeight, headerHeight) },
    ],
  }));
  return (
    <View style={sharedWithTitleStyles.container}>
      <StickyHeader
        title={title}
        titleTestID={titleTestID}
        headerProps={headerProps}
        topContent={topContent}
        notificationsKey={notificationsKey}
        yOffset={yOffset}
      />
      <Animated.View style={[styles.list, shiftStyle]}>
        <List
          nestedScrollEnabled
          stickySectionHeadersEnabled
          onScroll={scrollHandler}
          scrollEventThrottle={16}
          {...listProps}
          style={sharedWithTitleStyles.scrollView}
          contentContainerStyle={[
            sharedWithTitleStyles.scrollViewContentContainer,
            styles.content,
            listProps.contentContainerStyle,
          ]}
        />
      </Animated.View>
      {footerContent ? <View style={styles.footer}>{footerContent}</View> : null}
      {avoidNavigationBar ? <AndroidNavigationBackground /> : null}
    </View>
  );
}

const styles = createStyles({
  // When the title collapses, the list moves up by 44 points. This margin prevents a gap below it.
  list: { flex: 1, marginBottom: -44 },
  content: { paddingBottom: 44 + 15 },
  // The background hides the rows that reach under the footer while the title is large.
  footer: { backgroundColor: '$backgroundColorDefault' },
});
