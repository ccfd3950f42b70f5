import { useTranslation } from '../../../i18n/useTranslation';
import { deviceInfo } from '../../../platform/deviceInfo';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';

export const AppVersion = () => {
  const { t } = useTranslation();
  return (
    <Typography size="sm" uppercase testID={appTestIDs.Profile.appVersion}>
      {t('profile.version', { version: deviceInfo.version })}
    </Typography>
  );
};
