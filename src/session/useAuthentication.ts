import { useDevFeatureFlag, useFeatureFlag } from '../base/settings/featureFlags';

/** Which way customers sign in. */
export function useAuthentication() {
  const { isCognitoEnabled, isAuthMigrationEnabled } = useFeatureFlag();
  const { isMobileCognitoEnabledDev, isMobileAuthMigrationEnabledDev } = useDevFeatureFlag();
  return {
    /** Through the native shell instead of the commerce API. */
    isAuthV2Enabled: isCognitoEnabled && isMobileCognitoEnabledDev,
    isAuthMigrationV2Enabled: isAuthMigrationEnabled && isMobileAuthMigrationEnabledDev,
  };
}
