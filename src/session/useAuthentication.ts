import { useDevFeatureFlag, useFeatureFlag } from '../base/settings/featureFlags';

/** How customers log in. */
export function useAuthentication() {
  const { isCognitoEnabled, isAuthMigrationEnabled } = useFeatureFlag();
  const { isMobileCognitoEnabledDev, isMobileAuthMigrationEnabledDev } = useDevFeatureFlag();
  return {
    /** Whether the native shell logs customers in, instead of the commerce API. */
    isAuthV2Enabled: isCognitoEnabled && isMobileCognitoEnabledDev,
    isAuthMigrationV2Enabled: isAuthMigrationEnabled && isMobileAuthMigrationEnabledDev,
  };
}
