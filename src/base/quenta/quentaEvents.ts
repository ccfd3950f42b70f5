import { quentaBridge } from '../../platform/quentaBridge';

/** The events of the native shell's bridge. */
export const QuentaEvents = {
  HOME_PAGE_REFRESHED: 'HomePageContent',
  FEATURE_FLAG_RELOAD: 'FeatureFlagReload',
} as const;

export const quentaEventEmitter = { addListener: quentaBridge.addListener };
