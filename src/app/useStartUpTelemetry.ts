import { useEffect } from 'react';

import { LanguageFullNames } from '../i18n/languages';
import { useLanguage } from '../i18n/useLanguage';
import { crashlytics } from '../platform/crashlytics';
import { deviceInfo } from '../platform/deviceInfo';
import { appAnalytics, initAnalyticsUserProperites } from '../telemetry/analytics/appAnalytics';
import { useAppAnalyticsEvents } from '../telemetry/installAttribution';
import { useAppStartUpTimeMetric } from '../telemetry/launchMetric';

/** Reports each start of the app, and the interface language whenever it changes. */
export const useStartUpTelemetry = (): void => {
  const { onAppLaunchStart } = useAppStartUpTimeMetric();
  useEffect(() => {
    onAppLaunchStart();
    crashlytics.log('App mounted.');
    void initAnalyticsUserProperites({
      app_platform: deviceInfo.platform,
      // Set on Android, too, despite its name.
      ios_major_version: deviceInfo.systemVersion,
      uuid: deviceInfo.uniqueId,
    });
  }, [onAppLaunchStart]);

  const { language } = useLanguage();
  useEffect(() => {
    void appAnalytics.setUserProperty('app_language', LanguageFullNames[language]);
  }, [language]);

  useAppAnalyticsEvents();
};
