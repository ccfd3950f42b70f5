import type { NavigationAction, NavigationState } from '@react-navigation/native';
import { useRef } from 'react';

import { ELogsPhase } from '../base/logs/logNames';
import { logDDError } from '../base/logs/logs';
import { QuentaModule } from '../base/quenta/quentaModule';
import { openPush } from '../features/onboarding/openPush';
import { PushModule } from '../features/onboarding/pushModule';
import { monitoring } from '../platform/monitoring';
import { appAnalytics } from '../telemetry/analytics/appAnalytics';
import { EventType } from '../telemetry/analytics/events';
import { getActiveRouteName } from './getActiveRouteName';
import { navigationRef } from './navigationRef';
import { useNavigatorStatus } from './navigatorStatus';
import type { Launch } from './useLaunch';

/** Records the notification that started the app, and opens its link. */
const openStartPush = async (): Promise<void> =>
  openPush(await PushModule.getInitialDeeplink().catch(() => null), {
    action: 'Open push notification on cold start',
    event: EventType.BrazeCampaignNotificationAppStart,
  });

/** Handles the events of the navigation container. */
export const useNavigator = ({ isFirst }: Launch) => {
  const { setIsReady } = useNavigatorStatus();
  const routeNameRef = useRef<string>(undefined);

  const handleReadyNavigator = () => {
    QuentaModule.trackLaunchPerformance('NavigatorReady');
    monitoring.trackNavigation(navigationRef.current);
    routeNameRef.current = getActiveRouteName(navigationRef.getRootState()) || undefined;
    setIsReady(true);
    if (isFirst) {
      void openStartPush();
    }
  };

  const handleStateChange = (state: NavigationState | undefined) => {
    const name = getActiveRouteName(state);
    if (name !== routeNameRef.current) {
      void appAnalytics.logScreenView({ screen_name: name, screen_class: name });
    }
    routeNameRef.current = name;
  };

  const unhandledActionHandler = ({ type, payload }: NavigationAction) => {
    // Logged without its parameters, because they can contain tokens.
    const name = payload && 'name' in payload ? payload.name : undefined;
    logDDError('unhandled navigation action', {
      phase: ELogsPhase.NAVIGATION,
      extra: { unhandledAction: { type, name } },
    });
  };

  return { handleReadyNavigator, handleStateChange, routeNameRef, unhandledActionHandler };
};
