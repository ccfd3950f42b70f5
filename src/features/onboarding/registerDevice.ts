import { appAnalytics } from '../../telemetry/analytics/appAnalytics';
import { PushModule } from './pushModule';

/** Reports to analytics whether this device may show notifications; never fails. */
export const registerDevice = async (): Promise<void> => {
  const status = await PushModule.hasPermission().then(PushModule.analyticsStatus, () =>
    PushModule.analyticsStatus(-1),
  );
  await appAnalytics.setUserProperty('notification_consent', status);
};
