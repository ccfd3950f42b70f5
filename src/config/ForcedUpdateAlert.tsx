import { useEffect } from 'react';

import { useTranslation } from '../i18n/useTranslation';
import { splashModule } from '../platform/splashModule';
import { useAppStartUpTimeMetric } from '../telemetry/launchMetric';
import { FullScreenAlert } from '../ui/feedback/FullScreenAlert';
import { useDimensions } from '../ui/layout/useDimensions';
import { appTestIDs } from '../ui/testIDs';
import { openAppstore } from './forcedUpdate';

/** Replaces the whole app: the customer can only go to the store and update. */
export function ForcedUpdateAlert() {
  const { t } = useTranslation();
  const { mainNavBarHeight } = useDimensions();
  const { onAppLaunchEnd } = useAppStartUpTimeMetric();

  useEffect(() => {
    splashModule.hideSplash();
    onAppLaunchEnd('ForceUpdate');
  }, [onAppLaunchEnd]);

  return (
    <FullScreenAlert
      text={t('forceUpdate.message')}
      button={{ title: t('forceUpdate.buttonText'), onPress: openAppstore }}
      containerStyle={{ paddingBottom: mainNavBarHeight }}
      testID={appTestIDs.ForceUpdateAlert.forceUpdateAlert}
    />
  );
}
