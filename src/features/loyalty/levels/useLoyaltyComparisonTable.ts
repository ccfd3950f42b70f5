import { useNavigation } from '@react-navigation/native';

import { ERoute } from '../../../navigation/routes';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';
import { compareLevels } from './levelComparison';

export const useLoyaltyComparisonTable = (comparison: Parameters<typeof compareLevels>[0]) => {
  const navigation = useNavigation();
  const { sendBrazeEvent } = useBraze();
  const handleGoToDetailsOfService = () => {
    navigation.navigate(ERoute.LOYALTY_DETAILS_OF_SERVICE);
    void logAppEvent(EventType.KorvelPlusDetailsOfServiceClicked);
    sendBrazeEvent({
      name: BrazeEventName.korvelPlusDetailsOfServiceClicked,
      properties: { [BrazePropertyKeys.PageLocation]: ERoute.LOYALTY_DETAILS_OF_SERVICE },
    });
  };
  return { ...compareLevels(comparison), handleGoToDetailsOfService };
};
