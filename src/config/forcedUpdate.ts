import { useEffect } from 'react';

import { compareVersion, isVersion } from '../base/settings/compareVersion';
import { useFeatureFlag } from '../base/settings/featureFlags';
import { settings } from '../base/settings/settings';
import { deviceInfo } from '../platform/deviceInfo';
import { openUrl } from '../platform/openUrl';
import { EventType } from '../telemetry/analytics/events';
import { logAppEvent } from '../telemetry/analytics/logAppEvent';

/** Whether `installed` is the `deprecated` version or older. A text such as "off" deprecates no version. */
export const isDeprecatedVersion = (installed: string, deprecated: string) =>
  isVersion(installed) && isVersion(deprecated) && compareVersion(installed, deprecated) <= 0;

export async function openAppstore() {
  void logAppEvent(EventType.forceUpdateClicked);
  const link = deviceInfo.platform === 'ios' ? settings.appstoreLink : settings.playstoreLink;
  try {
    if (link && (await openUrl.canOpen(link))) await openUrl.open(link);
  } catch {
    // If the store doesn't open, the customer stays on the alert and can press again.
  }
}

export function useForceUpdate() {
  const { appVersionThatIsDeprecated } = useFeatureFlag();
  const forceUpdate = isDeprecatedVersion(deviceInfo.version, appVersionThatIsDeprecated);

  useEffect(() => {
    if (forceUpdate) void logAppEvent(EventType.forceUpdateViewed);
  }, [forceUpdate]);

  return { forceUpdate, openAppstore };
}
