import { useScrollToTop } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { FlatList, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import type { HomeWidget as Widget } from '../../base/quenta/homePageResponse';
import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { useDimensions } from '../../ui/layout/useDimensions';
import { usePullSurface } from '../../ui/pullSurface';
import { EmptyHomePage } from './EmptyHomePage';
import { useHomeBanners } from './homeBanners';
import { HomeListEntry } from './HomeListEntry';
import { findFirstContent, getEntryKeys, getEntryLayouts } from './homeListLayout';
import { getHeaderInversion, getPullDistances } from './pullMotion';
import { PullToRefreshSign } from './PullToRefreshSign';
import { useAfterFirstPicture } from './useAfterFirstPicture';
import { usePullToRefresh } from './usePullToRefresh';
import { useReach } from './useReach';

type HomeWidgetsListProps = {
  widgets: readonly Widget[];
  hasHeroWidget: boolean;
  animatedHeaderInverted: SharedValue<number>;
  lastUpdateDate: number | undefined;
  endedRefreshes: number;
  refresh: () => void;
};

const nowhere = { index: 0, length: 0, offset: 0 };

export const HomeWidgetsList = ({
  widgets,
  hasHeroWidget,
  animatedHeaderInverted,
  lastUpdateDate,
  endedRefreshes,
  refresh,
}: HomeWidgetsListProps) => {
  const { t } = useTranslation();
  const { hiddenBanners } = useHomeBanners();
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
  // A new page may arrive while the customer has scrolled past the hero.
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
  usePullSurface(surface, () => (scrollY.get() <= 0 ? 'down' : 'none'));
  const list = useRef<FlatList<Widget>>(null);
  useScrollToTop(list);

  const keys = getEntryKeys(widgets);
  const layouts = getEntryLayouts(widgets, width);
  const firstContent = findFirstContent(widgets);
  const isSightComplete = useAfterFirstPicture();
  const reach = useReach(scrollY, isSightComplete);
  const nearCount = layouts.filter(({ offset }) => offset < reach).length;

  return (
    <View ref={surface} style={[styles.area, hasHeroWidget && styles.inverted]}>
      {isSightComplete ? (
        <PullToRefreshSign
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
            data={widgets}
            renderItem={({ item, index }) => (
              <HomeListEntry
                widget={item}
                index={index}
                widgetCount={widgets.length}
                hiddenBanners={hiddenBanners}
                isFirstContent={index === firstContent}
                isNear={index < nearCount}
              />
            )}
            keyExtractor={(widget, index) => keys[index] ?? widget.widgetId}
            getItemLayout={(_data, index) => layouts[index] ?? nowhere}
            ListEmptyComponent={<EmptyHomePage message={t('productListing.noConnection')} />}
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

const styles = createStyles({
  area: { flex: 1, overflow: 'hidden', backgroundColor: '$backgroundColorDefault' },
  inverted: { backgroundColor: '$backgroundColorInverted' },
  pulled: { flex: 1 },
  list: { flex: 1, backgroundColor: '$backgroundColorDefault' },
});
