import type { NavigationAction, NavigationState } from '@react-navigation/native';
import { useRef } from 'react';

import { ELogsPhase } from '../base/logs/logNames';
import { logDDError } from '../base/logs/logs';
import { QuentaModule } from '../base/quenta/quentaModule';
import { monitoring } from '../platform/monitoring';
import { appAnalytics } from '../telemetry/analytics/appAnalytics';
import { getActiveRouteName } from './getActiveRouteName';
import { navigationRef } from './navigationRef';
import { useNavigatorStatus } from './navigatorStatus';
import { openStartPush } from './openStartPush';
import type { Launch } from './useLaunch';

/** What the navigation container reports, and what becomes of it. */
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
    // Without its parameters: they can hold tokens.
    const name = payload && 'name' in payload ? payload.name : undefined;
    logDDError('unhandled navigation action', {
      phase: ELogsPhase.NAVIGATION,
      extra: { unhandledAction: { type, name } },
    });
  };

  return { handleReadyNavigator, handleStateChange, routeNameRef, unhandledActionHandler };
};
