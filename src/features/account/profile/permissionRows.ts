import { deviceInfo } from '../../../platform/deviceInfo';
import { permissions } from '../../../platform/permissions';
import { quietly } from '../../../platform/quietly';
import {
  getPermission,
  LocationPermission,
  requestPermission,
} from '../../onboarding/locationPermission';
import { PushModule } from '../../onboarding/pushModule';
import { registerDevice } from '../../onboarding/registerDevice';

const AUTHORIZED = 1;
const isAndroid = () => deviceInfo.platform === 'android';

/** The system asks a customer only once; afterwards its own settings decide. */
export const handleNotificationService = () =>
  quietly(async () => {
    if (isAndroid()) {
      await permissions.openSettings();
      return;
    }
    const isDecided =
      (await PushModule.hasPermission()) === AUTHORIZED ||
      !(await PushModule.requestPushNotificationsPermission());
    if (isDecided) await permissions.openSettings();
    await registerDevice();
  });

export const handleLocationService = () =>
  quietly(async () => {
    const permission = await getPermission();
    const isDecided =
      permission === LocationPermission.GRANTED ||
      permission === LocationPermission.BLOCKED ||
      (permission === LocationPermission.DENIED && isAndroid());
    if (isDecided) await permissions.openSettings();
    else await requestPermission();
  });
