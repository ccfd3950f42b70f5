import { type ReactNode, useRef } from 'react';
import {
  type FlatList,
  type FlatListProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';

import { createStyles } from '../createStyles';
import { InertContent } from '../feedback/InertContent';
import { LoadingOverlay } from '../feedback/LoadingOverlay';
import { useDimensions } from '../layout/useDimensions';
import { useCollapsingScroll } from './collapsingScroll';
import { sharedWithTitleStyles } from './sharedWithTitleStyles';
import { StickyHeader, type StickyHeaderProps } from './StickyHeader';
import { useScrollTracker } from './useScrollTracker';

type OwnProps = Omit<StickyHeaderProps, 'yOffset' | 'hideTitleOnScroll'> & {
  /** Stays at the bottom while the rest scrolls. */
  footerContent?: ReactNode;
  showLoadingOverlay?: boolean;
  style?: StyleProp<ViewStyle>;
};

type GridWithTitleProps<Item> = OwnProps &
  // React Native ignores `onRefresh` with `renderScrollComponent`: pass `refreshControl` instead.
  Omit<FlatListProps<Item>, keyof OwnProps | 'CellRendererComponent' | 'onRefresh' | 'refreshing'>;

const FooterSpace = <View style={{ height: 60 }} />;

/** A grid of rows that scroll under a collapsing title. */
export function GridWithTitle<Item>({
  title,
  titleTestID,
  headerProps,
  topContent,
  footerContent,
  notificationsKey,
  numColumns = 1,
  showLoadingOverlay = false,
  style,
  ...listProps
}: GridWithTitleProps<Item>) {
  const listRef = useRef<FlatList<Item>>(null);
  const { yOffset, scrollHandler } = useScrollTracker();
  const { headerAndStatusBarHeight } = useDimensions();
  const { snapProps, listPinProps, pinnedStyle } = useCollapsingScroll(
    listRef,
    headerAndStatusBarHeight,
  );
  return (
    <View style={[sharedWithTitleStyles.container, style]}>
      {showLoadingOverlay ? <LoadingOverlay style={styles.loading} /> : null}
      <InertContent isInert={showLoadingOverlay}>
        <Animated.FlatList
          {...snapProps}
          {...listPinProps}
          ref={listRef}
          numColumns={numColumns}
          columnWrapperStyle={numColumns > 1 && styles.row}
          ListHeaderComponent={
            <StickyHeader
              title={title}
              titleTestID={titleTestID}
              headerProps={headerProps}
              topContent={topContent}
              notificationsKey={notificationsKey}
              yOffset={yOffset}
            />
          }
          ListHeaderComponentStyle={pinnedStyle}
          ListFooterComponent={FooterSpace}
          onEndReachedThreshold={0.8}
          automaticallyAdjustsScrollIndicatorInsets={false}
          onScroll={scrollHandler}
          scrollEventThrottle={16}
          style={sharedWithTitleStyles.scrollView}
          {...listProps}
        />
        {footerContent}
      </InertContent>
    </View>
  );
}

const styles = createStyles({
  loading: { zIndex: 3 },
  row: { paddingHorizontal: '$containerPadding' },
});
