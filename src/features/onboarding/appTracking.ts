import { deviceInfo } from '../../platform/deviceInfo';
import { permissions } from '../../platform/permissions';

/** Before iOS 14, every app could track without asking. */
export const asksForTracking = () =>
  deviceInfo.platform === 'ios' && Number.parseInt(deviceInfo.systemVersion, 10) >= 14;

export const isAppTrackingBlocked = async (): Promise<boolean> =>
  asksForTracking() && (await permissions.check('appTracking')) === 'blocked';

export const isAppTrackingPermissionRequestNeeded = async (): Promise<boolean> =>
  asksForTracking() && !['granted', 'blocked'].includes(await permissions.check('appTracking'));

export const requestAppTrackingPermission = async (): Promise<void> => {
  await permissions.request('appTracking');
};
