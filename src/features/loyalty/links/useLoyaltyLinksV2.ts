import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';
import { useGetLoyaltyProfileV2 } from '../profile/useGetLoyaltyProfileV2';
import { linkEvents } from './linkEvents';

export const useLoyaltyLinksV2 = () => {
  const { loyaltyProfile } = useGetLoyaltyProfileV2();
  const { sendBrazeEvent } = useBraze();
  return {
    links: loyaltyProfile?.links ?? [],
    reportPress: ({ id, url }: { id: string; url: string }) => {
      const [event, name] = linkEvents.get(id) ?? [];
      if (event) void logAppEvent(event, url);
      if (name) sendBrazeEvent({ name, properties: { [BrazePropertyKeys.PageLocation]: id } });
    },
  };
};
