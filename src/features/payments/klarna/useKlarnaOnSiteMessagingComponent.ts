import { useNavigation } from '@react-navigation/native';

import { EPaymentMethod } from '../../../base/enums';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';

export const useKlarnaOnSiteMessagingComponent = (uri: string) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return {
    handleLink() {
      void logAppEvent(EventType.SelectPaymentLearnMoreClicked, EPaymentMethod.KLARNA);
      navigation.navigate(ERoute.WEB_VIEW, { uri, backButton: { label: t('header.back') } });
    },
  };
};
