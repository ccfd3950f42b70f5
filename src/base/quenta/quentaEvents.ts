import { quentaBridge } from '../../platform/quentaBridge';

/** Events that the native shell sends. */
export const QuentaEvents = {
  HOME_PAGE_REFRESHED: 'HomePageContent',
  FEATURE_FLAG_RELOAD: 'FeatureFlagReload',
} as const;

export const quentaEventEmitter = { addListener: quentaBridge.addListener };
