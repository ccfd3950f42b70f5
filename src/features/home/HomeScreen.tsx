import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import type { HomeWidget } from '../../base/quenta/homePageResponse';
import { Position, Variant } from '../../base/toast';
import { useConnection } from '../../base/useConnection';
import { useTranslation } from '../../i18n/useTranslation';
import { ERoute } from '../../navigation/routes';
import { ignoreErrors } from '../../platform/ignoreErrors';
import { StatusBarView } from '../../platform/statusBarView';
import type { StatusBarViewProps } from '../../platform/statusBarView/contract';
import { useCustomer } from '../../state/customer';
import { useSalesInfo } from '../../state/salesInfo';
import { appAnalytics } from '../../telemetry/analytics/appAnalytics';
import { EventType } from '../../telemetry/analytics/events';
import { useAppStartUpTimeMetric } from '../../telemetry/launchMetric';
import { createStyles } from '../../ui/createStyles';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { VisuallyHiddenTitle } from '../../ui/headers/VisuallyHiddenTitle';
import { useImagePreloader } from '../../ui/images/usePreloadImages';
import { useDimensions } from '../../ui/layout/useDimensions';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { Notifications } from '../../ui/toasts/NotificationsHost';
import { HomeHeader } from './HomeHeader';
import { getFirstPictures } from './homeListLayout';
import { startsWithHero } from './homePage';
import { HomeWidgetsList } from './HomeWidgetsList';
import { useHomePage } from './useHomePage';

/** Shows a toast each time the connection is lost. The toast disappears when the connection returns. */
const useOfflineToast = (isConnected: boolean | undefined): void => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  const notify = useEffectEvent(() =>
    addNotification(NotificationsKey.HOME, {
      message: t('error.noInternetConnection'),
      ctaTitle: t('toast.dismiss'),
      variant: Variant.ERROR,
      position: Position.TOP,
      isNotice: true,
    }),
  );
  useEffect(() => {
    if (isConnected === false) notify();
  }, [isConnected]);
};

/** Reports each view of the home page, and reports it again if the sales change. */
const useHomePageView = (widgets: readonly HomeWidget[] | undefined): void => {
  const isFocused = useIsFocused();
  const { customerPrivateSaleTags } = useCustomer();
  const isSale = useSalesInfo().isCurrenlyInSalesPeriod === true;
  const isPrivateSale = customerPrivateSaleTags.length > 0;

  const report = useEffectEvent(() =>
    appAnalytics.logEvent(EventType.HomePageViewed, {
      extend_session: true,
      ...(widgets && { listed_widgets: widgets.map(({ widgetId }) => widgetId).join() }),
      is_sale: isSale ? 1 : 0,
      is_private_sale: isPrivateSale ? 1 : 0,
    }),
  );
  const hasWidgets = widgets !== undefined;
  const reportedSale = useRef<string>(undefined);
  useEffect(() => {
    const sale = isFocused ? `${isSale} ${isPrivateSale}` : undefined;
    const isNew = sale !== undefined && sale !== reportedSale.current;
    if (isNew && reportedSale.current !== undefined && !hasWidgets) return;
    reportedSale.current = sale;
    if (isNew) void report();
  }, [isFocused, isSale, isPrivateSale, hasWidgets]);
};

export const HomeScreen = () => {
  const { t } = useTranslation();
  const isConnected = useConnection();
  const frame = useSafeAreaFrame();
  const preload = useImagePreloader();
  const { widgets, ...page } = useHomePage(
    isConnected,
    // Preloads the first pictures. An error in a malformed widget must not break the whole page.
    (first) =>
      void ignoreErrors(() =>
        getFirstPictures(first, frame).forEach(({ images, variant }) => preload(images, variant)),
      ),
  );
  const animatedHeaderInverted = useSharedValue(0);
  const { headerAndStatusBarHeight } = useDimensions();
  const { onAppLaunchEnd } = useAppStartUpTimeMetric();

  useOfflineToast(isConnected);
  useHomePageView(widgets);
  useEffect(() => {
    if (widgets) onAppLaunchEnd(ERoute.HOME);
  }, [widgets, onAppLaunchEnd]);

  return (
    <View style={styles.screen}>
      {widgets ? (
        <>
          <Notifications
            notificationsKey={NotificationsKey.HOME}
            positionStyles={{ [Position.TOP]: { top: headerAndStatusBarHeight } }}
          />
          <VisuallyHiddenTitle>{t('mainNavigation.home')}</VisuallyHiddenTitle>
          <HomeStatusBar animatedInverted={animatedHeaderInverted} />
          <HomeHeader animatedInverted={animatedHeaderInverted} />
          <HomeWidgetsList
            widgets={widgets}
            isOffline={isConnected === false}
            isLost={page.isLost}
            isRefreshing={page.isRefreshing}
            hasHeroWidget={startsWithHero(widgets)}
            animatedHeaderInverted={animatedHeaderInverted}
            lastUpdateDate={page.lastUpdateDate}
            endedRefreshes={page.endedRefreshes}
            refresh={page.refresh}
          />
        </>
      ) : (
        <LoadingIndicator />
      )}
    </View>
  );
};

const AnimatedStatusBarView = Animated.createAnimatedComponent(StatusBarView);

/** Light icons in the status bar over the hero, dark ones over everything else. */
const HomeStatusBar = ({ animatedInverted }: { animatedInverted: SharedValue<number> }) => {
  const animatedProps = useAnimatedProps<StatusBarViewProps>(() => ({
    barStyle: animatedInverted.get() > 0.5 ? 'light-content' : 'dark-content',
  }));
  return useIsFocused() ? (
    <AnimatedStatusBarView
      translucent
      backgroundColor="transparent"
      animatedProps={animatedProps}
    />
  ) : null;
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
});
