import { fakeRequest } from '../fake.web';
import { switches } from '../switches.web';
import type { PermissionName, Permissions, PermissionState } from './contract';

function stateOf(name: PermissionName): PermissionState {
  if (name === 'appTracking' && switches.current.platform === 'android') return 'unavailable';
  return switches.current.permissions[name] ?? 'denied';
}

export const permissions: Permissions = {
  check: fakeRequest('permissions.check', stateOf),
  // The customer agrees, unless a tester has set another answer with `korvel.permission` or
  // `korvel.answerNext`.
  request: fakeRequest('permissions.request', (name: PermissionName) => {
    const state = stateOf(name);
    if (state !== 'denied' || name in switches.current.permissions) return state;
    switches.set({ permissions: { ...switches.current.permissions, [name]: 'granted' } });
    return 'granted';
  }),
  openSettings: fakeRequest('permissions.openSettings', () => {}),
};
