import { fakeRequest } from '../fake.web';
import { switches } from '../switches.web';
import type { RemoteConfig } from './contract';

type Values = { readonly [key: string]: string };

let defaults: Values = {};
let active: Values = {};

export const remoteConfig: RemoteConfig = {
  setDefaults: fakeRequest(
    'remoteConfig.setDefaults',
    (values: { readonly [key: string]: string | number | boolean }) => {
      defaults = Object.fromEntries(
        Object.entries(values).map(([key, value]) => [key, String(value)]),
      );
    },
  ),
  setMinimumFetchInterval: fakeRequest('remoteConfig.setMinimumFetchInterval', () => {}),
  fetchAndActivate: fakeRequest('remoteConfig.fetchAndActivate', () => {
    if (switches.current.offline) throw new Error('Remote Config cannot be reached');
    active = switches.current.remoteConfig;
  }),
  getAll: () => ({ ...defaults, ...active }),
};
