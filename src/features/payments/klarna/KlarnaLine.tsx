import { KlarnaOnSiteMessaging } from './KlarnaOnSiteMessaging';
import { useKlarnaOnSiteMessaging } from './useKlarnaOnSiteMessaging';

/** Stands under the word "Klarna" once there is something to say. */
export function KlarnaLine() {
  const { klarnaOnSiteMessagingData } = useKlarnaOnSiteMessaging();
  return klarnaOnSiteMessagingData ? (
    <KlarnaOnSiteMessaging {...klarnaOnSiteMessagingData} />
  ) : null;
}
