import { useScrollToTop } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import type { HomeWidget as Widget } from '../../base/quenta/homePageResponse';
import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { useDimensions } from '../../ui/layout/useDimensions';
import { recoverLostFocus } from '../../ui/recoverLostFocus';
import { Typography } from '../../ui/Typography';
import { usePreventScrollOnPull } from '../../ui/usePreventScrollOnPull';
import { useHomeBanners } from './homeBanners';
import { HomeListEntry } from './HomeListEntry';
import {
  findFirstContent,
  getEntryKeys,
  getEntryLayouts,
  getHeaderInversion,
  getPullDistances,
  leaveOutBanners,
} from './homeListLayout';
import { PullToRefreshIndicator } from './PullToRefreshIndicator';
import { useAfterFirstPicture } from './useAfterFirstPicture';
import { usePullToRefresh } from './usePullToRefresh';

const nowhere = { index: 0, length: 0, offset: 0 };

const STEPS_PER_SCREEN = 4;

/**
 * How far down the page products are rendered. Grows while the customer scrolls, because rendering all
 * products at once would slow down the start.
 */
const useReach = (scrollY: SharedValue<number>, isSightComplete: boolean): number => {
  const { height } = useSafeAreaFrame();
  const [steps, setSteps] = useState(0);
  const reachFor = (step: number) => setSteps((furthest) => Math.max(furthest, step));

  useAnimatedReaction(
    () => Math.ceil((scrollY.get() / height) * STEPS_PER_SCREEN),
    (step, lastStep) => {
      if (step !== lastStep) scheduleOnRN(reachFor, step);
    },
  );
  return height * ((isSightComplete ? 2 : 1) + steps / STEPS_PER_SCREEN);
};

type HomeWidgetsListProps = {
  widgets: readonly Widget[];
  isOffline: boolean;
  /** No home page could be loaded. */
  isLost: boolean;
  isRefreshing: boolean;
  hasHeroWidget: boolean;
  animatedHeaderInverted: SharedValue<number>;
  lastUpdateDate: number | undefined;
  endedRefreshes: number;
  refresh: () => void;
};

export const HomeWidgetsList = ({
  widgets,
  isOffline,
  isLost,
  isRefreshing,
  hasHeroWidget,
  animatedHeaderInverted,
  lastUpdateDate,
  endedRefreshes,
  refresh,
}: HomeWidgetsListProps) => {
  const { t } = useTranslation();
  const { hiddenBanners } = useHomeBanners();
  useLayoutEffect(recoverLostFocus, [hiddenBanners]);
  const { headerHeight, headerAndStatusBarHeight } = useDimensions();
  const { width } = useSafeAreaFrame();
  const { height, trigger, rest } = getPullDistances(headerAndStatusBarHeight, hasHeroWidget);

  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler((event) => {
    scrollY.set(event.contentOffset.y);
    if (hasHeroWidget) {
      animatedHeaderInverted.set(getHeaderInversion(event.contentOffset.y, headerHeight));
    }
  });
  // Updates the header's colours when a new page arrives: the customer may have scrolled past the hero.
  useLayoutEffect(() => {
    animatedHeaderInverted.set(hasHeroWidget ? getHeaderInversion(scrollY.get(), headerHeight) : 0);
  }, [animatedHeaderInverted, hasHeroWidget, headerHeight, scrollY, lastUpdateDate]);

  const { gesture, pullY, isLoading } = usePullToRefresh({
    scrollY,
    trigger,
    rest,
    refresh,
    endedRefreshes,
    lastUpdateDate,
  });
  const pulledStyle = useAnimatedStyle(() => ({ transform: [{ translateY: pullY.get() }] }));

  const surface = useRef<View>(null);
  usePreventScrollOnPull(surface, () => (scrollY.get() <= 0 ? 'down' : 'none'));
  const list = useRef<FlatList<Widget>>(null);
  useScrollToTop(list);

  const shown = leaveOutBanners(widgets, hiddenBanners);
  const keys = getEntryKeys(shown);
  const layouts = getEntryLayouts(shown, width);
  const firstContent = findFirstContent(shown);
  const isSightComplete = useAfterFirstPicture();
  const reach = useReach(scrollY, isSightComplete);
  const nearCount = layouts.filter(({ offset }) => offset < reach).length;

  const renderEmptyPage = () => {
    if (isOffline) return <EmptyHomePage message={t('error.noInternetConnection')} />;
    if (isRefreshing) return <LoadingIndicator style={styles.emptyPage} />;
    if (isLost) return <LoadFailure error={undefined} onRetry={refresh} style={styles.emptyPage} />;
    return <EmptyHomePage message={t('productListing.noConnection')} />;
  };

  return (
    <View ref={surface} style={[styles.area, hasHeroWidget && styles.inverted]}>
      {isSightComplete ? (
        <PullToRefreshIndicator
          pullY={pullY}
          isLoading={isLoading}
          height={height}
          trigger={trigger}
          inverted={hasHeroWidget}
          lastUpdateDate={lastUpdateDate}
        />
      ) : null}
      <Animated.View style={[styles.pulled, pulledStyle]}>
        <GestureDetector gesture={gesture} touchAction="auto">
          <Animated.FlatList
            ref={list}
            data={shown}
            renderItem={({ item, index }) => (
              <HomeListEntry
                widget={item}
                index={widgets.indexOf(item)}
                isFirst={index === 0}
                isFirstContent={index === firstContent}
                isLast={index === shown.length - 1}
                isNear={index < nearCount}
              />
            )}
            keyExtractor={(widget, index) => keys[index] ?? widget.widgetId}
            getItemLayout={(_data, index) => layouts[index] ?? nowhere}
            ListEmptyComponent={renderEmptyPage()}
            initialNumToRender={3}
            maxToRenderPerBatch={2}
            removeClippedSubviews
            bounces={false}
            overScrollMode="never"
            showsVerticalScrollIndicator={false}
            onScroll={onScroll}
            scrollEventThrottle={16}
            style={[styles.list, !hasHeroWidget && { marginTop: headerAndStatusBarHeight }]}
          />
        </GestureDetector>
      </Animated.View>
    </View>
  );
};

const EmptyHomePage = ({ message }: { message: string }) => (
  <Typography size="sm" uppercase style={styles.emptyPage} testID="noResults">
    {message}
  </Typography>
);

const styles = createStyles({
  area: { flex: 1, overflow: 'hidden', backgroundColor: '$backgroundColorDefault' },
  inverted: { backgroundColor: '$backgroundColorInverted' },
  pulled: { flex: 1 },
  list: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  emptyPage: {
    color: '$textColorPrimary',
    textAlign: 'center',
    marginTop: '$unit * 24',
    paddingHorizontal: '$unit * 6',
    paddingVertical: '$unit * 20',
  },
});
