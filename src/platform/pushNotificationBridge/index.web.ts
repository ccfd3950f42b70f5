import { fakeRequest } from '../fake.web';
import { incomingEvents } from '../incomingEvents.web';
import { switches } from '../switches.web';
import type { PushNotificationBridge } from './contract';

// Reset at once, so that a reload doesn't open the notification again.
const { startingPush } = switches.current;
if (startingPush) switches.set({ startingPush: undefined });

const notDetermined = -1;
const authorized = 1;

export const pushNotificationBridge: PushNotificationBridge = {
  getInitialDeeplink: fakeRequest('pushNotificationBridge.getInitialDeeplink', () => startingPush),
  requestPushNotificationsPermission: fakeRequest(
    'pushNotificationBridge.requestPushNotificationsPermission',
    () => {
      if (switches.current.pushPermission === notDetermined) {
        switches.set({ pushPermission: authorized });
      }
      return switches.current.pushPermission >= authorized;
    },
  ),
  hasPermission: fakeRequest(
    'pushNotificationBridge.hasPermission',
    () => switches.current.pushPermission,
  ),
  addListener: incomingEvents.addListener,
};
