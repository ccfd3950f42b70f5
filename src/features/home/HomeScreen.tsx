import { useEffect } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { Position } from '../../base/toast';
import { useConnection } from '../../base/useConnection';
import { ERoute } from '../../navigation/routes';
import { useAppStartUpTimeMetric } from '../../telemetry/launchMetric';
import { createStyles } from '../../ui/createStyles';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { useDimensions } from '../../ui/layout/useDimensions';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { Notifications } from '../../ui/toasts/NotificationsHost';
import { HomeHeader } from './HomeHeader';
import { startsWithHero } from './homePage';
import { HomeStatusBar } from './HomeStatusBar';
import { HomeWidgetsList } from './HomeWidgetsList';
import { useHomePage } from './useHomePage';
import { useHomePageView } from './useHomePageView';
import { useOfflineToast } from './useOfflineToast';

export const HomeScreen = () => {
  const isConnected = useConnection();
  const { widgets, lastUpdateDate, endedRefreshes, refresh } = useHomePage(isConnected);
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
          <HomeStatusBar animatedInverted={animatedHeaderInverted} />
          <HomeHeader animatedInverted={animatedHeaderInverted} />
          <HomeWidgetsList
            widgets={widgets}
            hasHeroWidget={startsWithHero(widgets)}
            animatedHeaderInverted={animatedHeaderInverted}
            lastUpdateDate={lastUpdateDate}
            endedRefreshes={endedRefreshes}
            refresh={refresh}
          />
        </>
      ) : (
        <LoadingIndicator />
      )}
    </View>
  );
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
});
